using Plinth.Media.Middleware;
using Server.Common;
using ButtonId = Client.Scenes.Menus.LayerMenuBulkCraftDialogButtonId;

namespace Client.Scenes.Menus;

public enum LayerMenuBulkCraftDialogButtonId { None, SelectMaterial, Cancel, OK, SaveWithout }

/// <summary>The total cost of a deck's missing cards, and the choice to craft them or to save the deck without. The opener does either.</summary>
public sealed class LayerMenuBulkCraftDialog : LayerMenuButtonsDialog<LayerMenuBulkCraftDialogButtonId>
{
    [Scene] private MaterialInfo? _materialInfo;
    [Scene] private Label? _noteLabel;
    [Scene] private Button? _okButton;
    private BulkCraftDialogArgv _handle = null!;

    public static Answer Open(StateStack s, IOpener from, BulkCraftDialogArgv missing) =>
        WayIn.Dialog<LayerMenuBulkCraftDialog>(s, from, new("Menus_BulkCraftDialog", "Menus_DeckOrganize"), missing);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        _handle = (BulkCraftDialogArgv)argv![2]!;
        var enough = _materialInfo!.Setup(new CraftData(_handle.CraftData));
        _materialInfo.OnSelectedCallback = id => Clicked.Take(ButtonId.SelectMaterial, id, Interactable);
        TitleLabel!.Text = Counted("TITLE", _handle.CraftData.Count + _handle.Others);
        BodyLabel!.Text = !enough ? Text("SHORTAGE_BODY1") : _handle.ContainsNotCraftCard ? Counted("OTHERS_BODY", _handle.Others) : Text("CONFIRM_BODY");
        _noteLabel!.Text = !enough ? Text("SHORTAGE_BODY2") : _handle.ContainsNotCraftCard ? Text("CONTAINS_NOT_CRAFT_CARD") : "";
        _okButton!.Interactable = enough;
        CloseId = DialogButtonId.Button1;
        Open();
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.Cancel:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case ButtonId.SaveWithout:
                SoundManager.PlayCommon("select");
                Result!.ResultDialogButtonId = DialogButtonId.Button2;
                Close(s);
                break;
            case ButtonId.OK:
                SoundManager.PlayCommon("select");
                s.Push(CoCraft(s));
                break;
            case ButtonId.SelectMaterial:
                SoundManager.PlayCommon("select");
                MaterialHelper.PushStateShowMaterial(s, this, Clicked.About);
                break;
        }

        return StateStackResult.Yield;
    }

    private IEnumerator CoCraft(StateStack s)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "CARDMENU_BULK_CRAFT_CONFIRM", [_handle.CraftData.Count, Rest()]);
        yield return null;
        Result!.ResetResult();
        if (answer.Button == DialogButtonId.Button2) Result.ResultDialogButtonId = DialogButtonId.Button1;
        Close(s);
    }

    /// <summary>The materials that the player would keep. The page below shows what is paid.</summary>
    private string Rest()
    {
        var kept = _materialInfo!.CraftData!.RequiredMaterials
            .Select(material => (material.ItemId, Count: (int)MaterialHelper.GetPossessedCount(material.ItemId) - material.RequiredCount))
            .Where(material => material.Count > 0)
            .Select(material => new ModelItem((int)gv.ItemType.Material, material.ItemId, material.Count).NameAndCount).ToArray();
        return kept.Length == 0 ? Text("LAST") : string.Format(Text("KEPT"), string.Join(", ", kept));
    }

    private static string Counted(string id, int count) => GameData.GetLocalizedText("CARDMENU_BULKCRAFTDIALOG_" + id, count);
    private static string Text(string id) => GameData.GetLocalizedText("CARDMENU_BULKCRAFTDIALOG_" + id);
}
