using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerMenuBulkCraftDialogButtonId { None, SelectMaterial, Cancel, OK }

/// <summary>What all missing cards of a deck cost together, and whether to make them. Who opened it makes them.</summary>
public sealed class LayerMenuBulkCraftDialog : LayerMenuButtonsDialog<LayerMenuBulkCraftDialogButtonId>
{
    [Scene] private MaterialInfo? _materialInfo;
    [Scene] private Label? _noteLabel;
    [Scene] private Button? _okButton;
    private BulkCraftDialogArgv _handle = null!;

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _handle = (BulkCraftDialogArgv)argv![2]!;
        var enough = _materialInfo!.Setup(new CraftData(_handle.CraftData));
        _materialInfo.OnSelectedCallback = id => Clicked.Take(LayerMenuBulkCraftDialogButtonId.SelectMaterial, id, Interactable);
        BodyLabel!.Text = enough ? Text("CONFIRM_BODY") : Text("SHORTAGE_BODY1");
        _noteLabel!.Text = !enough ? Text("SHORTAGE_BODY2") : _handle.ContainsNotCraftCard ? Text("CONTAINS_NOT_CRAFT_CARD") : "";
        _okButton!.Interactable = enough;
        CloseId = DialogButtonId.Button1;
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerMenuBulkCraftDialogButtonId.Cancel:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case LayerMenuBulkCraftDialogButtonId.OK:
                SoundManager.PlayCommon("select");
                s.Push(CoCraft(s));
                break;
            case LayerMenuBulkCraftDialogButtonId.SelectMaterial:
                SoundManager.PlayCommon("select");
                MaterialHelper.PushStateShowMaterial(s, this, _handle.LayerMap, Result!, UICamera, _handle.ItemKit, _handle.Header, Clicked.About);
                break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator CoCraft(StateStack s)
    {
        MenuStateDelegates.PushStateShowDialog(s, this, _handle.LayerMap ?? new(), Result!, UICamera, "CARDMENU_BULK_CRAFT_CONFIRM", [_handle.CraftData.Count], false, false);
        yield return null;
        var agreed = Result!.ResultDialogButtonId == DialogButtonId.Button2;
        Result.ResetResult();
        if (agreed) Result.ResultDialogButtonId = DialogButtonId.Button1;
        Close(s);
    }

    private static string Text(string id) => GameData.GetLocalizedText("CARDMENU_BULKCRAFTDIALOG_" + id);
}
