using Client.Scenes.Parcels;
using Nexa;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The way down: at the player's wish, from the top, without a lantern left, or because the tournament is over.</summary>
public sealed partial class LayerFightReceptionShopTournament
{
    private const string Ended = "FIGHTRECEPTION_SHOP_TOURNAMENT_DIALOG_{0}_ENTRY_TOURNAMENT_ENDED",
        EndedBefore = "FIGHTRECEPTION_SHOP_TOURNAMENT_DIALOG_{0}_NON_ENTRY_TOURNAMENT_ENDED";

    [Scene] public Animator? ShopTournamentResultAnimator;

    public RetireShopTournamentResponse? ShopTournamentRetireResponse { get; private set; }
    /// <summary>The tournament whose climb this screen has ended.</summary>
    public long RetireShopTournamentId { get; private set; }

    private IEnumerator StateShopTournamentRetire_(StateStack s)
    {
        var answer = AskText(
            s, "FIGHTRECEPTION_SHOP_TOURNAMENT_RETIRE_CONFIRM_TITLE", "FIGHTRECEPTION_SHOP_TOURNAMENT_RETIRE_CONFIRM_BODY", Down, isFinal: true);
        yield return null;
        if (answer.Button != DialogButtonId.Button2) yield break;
        yield return CoRetire(s, CurrentTournamentRecord!.Id, ShopTournamentEndType.TournamentResult);
        yield return StateAutoResult_(s);
    }

    /// <summary>Ends a climb that is at the top, or out of lanterns.</summary>
    private IEnumerator StateShowCurrentTournamentResult_(StateStack s)
    {
        if (EntryType == ShopTournamentEntryType.Entry && CurrentShopTournamentListParam is { } param
            && (param.WinCount >= param.MaxWin || param.LoseCount >= param.MaxLose))
            yield return CoRetire(s, param.ShopTournamentId, ShopTournamentEndType.TournamentResult);
    }

    /// <summary>Ends a climb on a ladder that is no longer listed.</summary>
    private IEnumerator StateShowShopResult_(StateStack s)
    {
        var id = gv.Instance?.My?.NowShopTournamentId ?? 0;
        if (id != 0 && ShopTournamentListResponse?.ShopTournamentList.All(row => row.ShopTournamentId != id) == true)
            yield return CoRetire(s, id, ShopTournamentEndType.TournamentClosed);
    }

    private IEnumerator StateEntryTournamentEnded_(StateStack s) => CoRetire(s, CurrentTournamentRecord!.Id, ShopTournamentEndType.TournamentClosed);

    private IEnumerator CoRetire(StateStack s, long id, ShopTournamentEndType end)
    {
        SharedStateDelegates.PushStateRequestRetireShopTournamentApi(s, id);
        yield return null;
        yield return CoCheckReply(s);
        (ShopTournamentRetireResponse, RetireShopTournamentId, EndType) = (GameData.Answer<RetireShopTournamentResponse>(), id, end);
        if (ShopTournamentRetireResponse != null) new KeptClimb(id, end, ShopTournamentRetireResponse).Keep();
    }

    /// <summary>After a win, the climber goes up and the rung's prizes are shown: only once, even if the player doesn't come straight from the fight.</summary>
    private IEnumerator StateRewardDialog_(StateStack s)
    {
        var isDue = GameData.GetRewardShopTournament() && EntryType == ShopTournamentEntryType.Entry
            && EndType == ShopTournamentEndType.None && ShopTournamentListResponse?.ShopTornamentFightRecordList.Length > 0;
        GameData.SetRewardShopTournament(false);
        if (!isDue) yield break;
        _ladder?.Climb();
        var wins = CurrentShopTournamentListParam!.WinCount;
        List<ItemDialogRecord> prizes = [.. CurrentTournamentRewardGroupRecordList.Where(row => row.WinCount == wins)
            .Select(row => new ItemDialogRecord(row.ItemType, row.ItemId, (int)row.ItemCount))];
        SharedStateDelegates.PushStateWaitForSeconds(s, TournamentLadder.ClimbSeconds);
        yield return null;
        if (prizes.Count == 0) yield break;
        LayerMenuItemDialog.Open(
            s, this, prizes, DialogTexts.ToRead("FIGHTRECEPTION_SHOP_TOURNAMENT_DIALOG_TITLE_REWARD", "FIGHTRECEPTION_SHOP_TOURNAMENT_DIALOG_BODY_REWARD"));
        yield return null;
    }

    private IEnumerator StateAutoResult_(StateStack s)
    {
        if (EndType == ShopTournamentEndType.None) yield break;
        if (ShopTournamentRetireResponse is not { } answer)
        {
            var ended = new DialogTexts { Title = Text(EndedBefore, "TITLE"), Body = Text(EndedBefore, "BODY"), BackKey = DialogButtonId.Button1 };
            LayerMenuDialog.Open(s, this, ended with { Buttons = [GameData.GetLocalizedText(Ok)] });
            yield return null;
            yield return CoToFightTab(s);
            yield break;
        }

        var isClosed = EndType == ShopTournamentEndType.TournamentClosed;
        if (!isClosed) yield return CoPlayResult(s, answer.IsVictory);
        DialogTexts texts = isClosed ? new() { Title = Text(Ended, "TITLE"), Body = Text(Ended, "BODY") } : new()
        {
            Title = GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_RESULT_TITLE"),
            Body = GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_RESULT_DISCRIPTION"),
        };
        LayerFightReceptionShopTournamentResultDialog.Open(s, this, Prizes(answer), texts, answer.IsVictory);
        yield return null;
        if (isClosed)
        {
            KeptClimb.Forget();
            yield return CoToFightTab(s);
            yield break;
        }

        if (answer.IsFirstVictory && FirstPlace() is var first and not 0)
        {
            LayerMenuItemDialog.Open(s, this, [new(new ModelItem(first, 1))], new()
            {
                Title = GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_VICTORY_REWARD_TITLE"),
                Body = GameData.GetLocalizedText("FIGHTRECEPTION_SHOP_TOURNAMENT_VICTORY_REWARD_DISCRIPTION"),
                BackKey = DialogButtonId.Button1,
                Cross = DialogButtonId.Button2,
                Buttons = [GameData.GetLocalizedText(Ok)],
            });
            yield return null;
        }

        KeptClimb.Forget();
        (EndType, ShopTournamentRetireResponse) = (ShopTournamentEndType.None, null);
        yield return StatePushGetShopTournamentListApi_(s);
        Show();
    }

    /// <summary>The climber comes down, or reaches the moon. Taps hurry both.</summary>
    private IEnumerator CoPlayResult(StateStack s, bool isVictory)
    {
        var animator = ShopTournamentResultAnimator;
        if (animator == null) yield break;
        GameHelper.SetActive(animator, true);
        if (!isVictory)
        {
            yield return CoStateWaitAnimation(animator, 0, LayerFightReceptionShopTournamentButtonId.Skip);
        }
        else
        {
            var before = animator.State.Hash;
            animator.Trigger("PlayVictory");
            yield return null;
            yield return CoStateWaitAnimation(animator, before, LayerFightReceptionShopTournamentButtonId.Next);
            animator.Play(animator.State.ShortHash, 0, 1);
            yield return null;
            while (Clicked.Id != LayerFightReceptionShopTournamentButtonId.Next) yield return null;
        }

        GameHelper.SetActive(animator, false);
    }

    /// <summary>Waits until the animator has left the given state and played the next one to its end, or until the button is tapped.</summary>
    private IEnumerator CoStateWaitAnimation(Animator animator, int before, LayerFightReceptionShopTournamentButtonId skip)
    {
        while (Clicked.Id != skip && !(animator.State is var state && state.Hash != before && state.Time > 1)) yield return null;
    }

    private long FirstPlace() => GameData.ShopTournamentTable?[RetireShopTournamentId] is not { } record ? 0
        : record.FirstPlaceTicketId > 0 ? record.FirstPlaceTicketId
        : record.FirstPlaceTitleId;

    /// <summary>The climb's prizes, one row per item. The first place's prize has its own dialog.</summary>
    private ShopTournamentResultRecord[] Prizes(RetireShopTournamentResponse answer)
    {
        var first = answer.IsFirstVictory ? FirstPlace() : 0;
        return
        [
            .. from prize in answer.ShopTournamentRewards
               group prize by prize.ItemId into same
               let count = (int)same.Sum(prize => prize.Count) - (same.Key == first ? 1 : 0)
               where count > 0
               select new ShopTournamentResultRecord((gv.ItemType)same.First().Type, same.Key, count, Model!.GetItemKit()),
        ];
    }

    private IEnumerator CoToFightTab(StateStack s)
    {
        LeaveFor(s, new FightTopParcel((ShopTournamentParcel?)null));
        yield return null;
    }

    private static string Text(string id, string part) => GameData.GetLocalizedText(string.Format(id, part));
}
