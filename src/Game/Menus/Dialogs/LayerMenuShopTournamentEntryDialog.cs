using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What it costs to enter a tournament, or what that brings, in the common list of items.</summary>
public sealed class LayerMenuShopTournamentEntryDialog : LayerMenuItemDialog
{
    public static Answer Open(StateStack s, IOpener from, List<ItemDialogRecord> things, DialogTexts texts) =>
        WayIn.Dialog<LayerMenuShopTournamentEntryDialog>(
            s, from, "Menus_ShopTournamentEntryDialog", things, from.Opener.ItemKit, texts.Title, texts.Body, texts.BackKey, texts.Cross, texts.Buttons,
            from.Opener.Screens);

    /// <param name="argv">Answer, camera, items, kit, title, text, what the back key answers, what the cross answers, buttons, screens for the detail.</param>
    public override void Initialize(object?[]? argv)
    {
        var given = argv!;
        base.Initialize([given[0], given[1], given[2], given.SafeGetElementAt(9), given[3], null, given[4], given[5], given[6], given[7], false, given[8]]);
    }

    /// <summary>Cards and titles are named without a count.</summary>
    protected override string GetItemText() =>
        (gv.ItemType)Records[0].Type is gv.ItemType.Card or gv.ItemType.Title ? Records[0].GetNameText() : $"{Records[0].GetNameText()} x{Records[0].Count}";
}
