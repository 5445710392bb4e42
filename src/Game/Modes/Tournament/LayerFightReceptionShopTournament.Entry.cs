using Client.Scenes.Parcels;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The way onto the ladder, and into its fights.</summary>
public sealed partial class LayerFightReceptionShopTournament
{
    /// <summary>How the player pays.</summary>
    public enum ShopTournamentJoinType { Free, Gem, Ticket }

    public const long GemItemId = 101000000;
    private const string EntryTitle = "FIGHTRECEPTION_SHOP_TOURNAMENT_ENTRY_DIALOG_TITLE", Ok = "FIGHTRECEPTION_SHOP_TOURNAMENT_RESULT_BUTTON_LABEL",
        Cancel = "FIGHTRECEPTION_SHOP_TOURNAMENT_NOT_NOW", Up = "FIGHTRECEPTION_SHOP_TOURNAMENT_UP", Down = "FIGHTRECEPTION_SHOP_TOURNAMENT_DOWN";

    private static long Gems => gv.Instance?.My?.TotalGem ?? 0;
    private bool IsGreat => CurrentTournamentRecord!.ShopTournamentType != 0;

    /// <summary>Whether the player has a ticket. How many doesn't matter.</summary>
    public bool CheckShopTournamentJoinTicket() => gv.Instance?.UserItemList?.Exists(item => item.ItemId == CurrentTournamentRecord?.TicketId) == true;

    private IEnumerator StateEntryButtonPush_(StateStack s)
    {
        var (record, param) = (CurrentTournamentRecord!, CurrentShopTournamentListParam!);
        if (param.IsJoin) yield break;
        var ticket = new ItemDialogRecord((int)gv.ItemType.Item, record.TicketId, 1);
        var price = new List<ItemDialogRecord> { IsGreat ? ticket : new((int)gv.ItemType.GemPaid, GemItemId, record.JoinGemCount) };
        var way = IsGreat ? ShopTournamentJoinType.Ticket : param.IsEnableJoinFree ? ShopTournamentJoinType.Free : ShopTournamentJoinType.Gem;
        if (way == ShopTournamentJoinType.Ticket && !CheckShopTournamentJoinTicket())
        {
            LayerMenuItemDialog.Open(s, this, price, new()
            {
                Title = GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_JOINITEM_SHORTAGE_TITLE"),
                Body = GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_JOINITEM_SHORTAGE_TICKET"),
                BackKey = DialogButtonId.Button1,
                Cross = DialogButtonId.Button2,
                Buttons = [GameData.GetLocalizedText(Ok)],
            });
            yield return null;
            yield break;
        }

        if (way == ShopTournamentJoinType.Gem && Gems < param.JoinGemCount)
        {
            MenuStateDelegates.PushStateMissingGemSequence(s, this);
            yield return null;
            if (Gems < param.JoinGemCount) yield break;
        }

        var left = way == ShopTournamentJoinType.Gem ? PurseText.Left(Gems, param.JoinGemCount) : "";
        var texts = new DialogTexts
        {
            Title = GameData.GetLocalizedText(EntryTitle),
            Body = $"{GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_ENTRY_CONFIRM_DIALOG")}\n{left}",
            BackKey = DialogButtonId.Button1,
            Buttons = [GameData.GetLocalizedText(Cancel), GameData.GetLocalizedText(Up)],
        };
        var answer = way == ShopTournamentJoinType.Free
            ? AskText(s, EntryTitle, "FIGHTRECEPTION_SHOP_TOURNAMENT_FREE_ENTRY_CONFIRM_DIALOG", Up)
            : MenuStateDelegates.PushStateShowShopTournamentEntryDialog(s, this, price, texts);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;

        SharedStateDelegates.PushStateRequestJoinShopTournamentApi(s, record.Id, (int)way);
        yield return null;
        yield return CoCheckReply(s);
        // The list tells whether the entry was in time.
        yield return StatePushGetShopTournamentListApi_(s);
        Show();
        _ladder?.Begin();
    }

    private IEnumerator StateShopTournamentFightStart_(StateStack s)
    {
        yield return LayerFightReceptionAutoMatch.CoFight(s, this, FightMode.ShopTournament, DeckMode.ShopTournamentFight);
        GameData.SetSelectedFightMode(FightMode.None);
        Model!.MenuHeader?.Show(false);
        Model.MenuFooter?.Show(false);
        PushStateFadeIn(s, Fade);
        yield return null;
    }

    private Answer AskText(StateStack s, string title, string body, string agree, bool isFinal = false) => LayerMenuDialog.Open(s, this, new()
    {
        Title = GameData.GetLocalizedText(title),
        Body = GameData.GetLocalizedText(body).Replace("\\n", "\n"),
        Format = DialogFormat.DefaultM,
        BackKey = DialogButtonId.Button4,
        Buttons = [GameData.GetLocalizedText(Cancel), GameData.GetLocalizedText(agree) + (isFinal ? "@1!" : "")],
    });
}
