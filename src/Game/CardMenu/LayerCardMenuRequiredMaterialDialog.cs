using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerCardMenuRequiredMaterialDialogButtonId { None, SelectMaterial, Close }

/// <summary>The total cost of the cards that a recipe needs, beside what the player has.</summary>
public sealed class LayerCardMenuRequiredMaterialDialog : LayerMenuButtonsDialog<LayerCardMenuRequiredMaterialDialogButtonId>
{
    [Scene] private MaterialInfo? _materialInfo;
    private RequiredMaterialDialogArgv? _handle;

    public static Answer Open(StateStack s, IOpener from, RequiredMaterialDialogArgv? cost) =>
        WayIn.Dialog<LayerCardMenuRequiredMaterialDialog>(s, from, new("CardMenu_RequiredMaterialDialog", "Menus_DeckView"), cost);

    /// <param name="argv">Answer, camera and a <see cref="RequiredMaterialDialogArgv"/>.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        CloseId = DialogButtonId.Button1;
        _handle = argv.SafeGetElementAt(2) as RequiredMaterialDialogArgv;
        if (_handle is { Uncraftable: > 0 and var others }) BodyLabel?.Text = GameData.GetLocalizedText("MENUS_DECKVIEW_UNCRAFTABLE", others);
        _materialInfo?.Setup(_handle?.TotalCraftData);
        _materialInfo?.OnSelectedCallback = OnSelectedMaterial_;
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerCardMenuRequiredMaterialDialogButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case LayerCardMenuRequiredMaterialDialogButtonId.SelectMaterial:
                SoundManager.PlayCommon("select");
                MaterialHelper.PushStateShowMaterial(s, this, Clicked.About);
                break;
        }

        return StateStackResult.Yield;
    }

    private void OnSelectedMaterial_(long id) => Clicked.Take(LayerCardMenuRequiredMaterialDialogButtonId.SelectMaterial, id, Interactable);
}
