using Client.DataModel.Tables;
using Nexa;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerFightReceptionShopTournamentRewardDialogButtonId { None, ItemDetail, Close }

/// <summary>Everything that hangs on a ladder, rung by rung. Rungs that the player has reached are bright.</summary>
public sealed class LayerFightReceptionShopTournamentRewardDialog : LayerMenuButtonsDialog<LayerFightReceptionShopTournamentRewardDialogButtonId>
{
    private const string PARTICIPATION_AWARD_CONDITION = "FIGHTRECEPTION_SHOP_TOURNAMENT_PARTICIPATION_AWARD",
        REWARD_CONDITION = "FIGHTRECEPTION_SHOP_TOURNAMENT_REWARD_CONDITION";

    [Scene] public CircularViewerMenu? RewardDetailsCircular;

    private ModelMenuBase? _model;

    /// <summary>Shows the present ladder's steps.</summary>
    public static Answer Open(StateStack s, IOpener from, List<ShopTournamentRewardGroupRecord> steps, bool isGreat) =>
        WayIn.Dialog<LayerFightReceptionShopTournamentRewardDialog>(
            s, from, "FightReception_ShopTournamentRewardList", steps, from.Opener.Model, false, isGreat);

    /// <param name="argv">Answer, camera, the steps, the caller's model, whether that tournament is over, whether it was a great one.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var steps = (List<ShopTournamentRewardGroupRecord>)argv![2]!;
        _model = (ModelMenuBase)argv[3]!;
        var reached = argv[4] is true ? -1 : Reached();
        RewardDetailsCircular?.SetRecords([.. steps.GroupBy(step => step.WinCount).Select(step => new ShopTournamentRewardDetailRecord(
            [.. step], Condition(step.Key), _model.GetItemKit(), OnClickedItemThumbnail, argv[5] is true, reached >= step.Key))]);
        CloseId = DialogButtonId.Button10;
        Open();
    }

    public override void Reset()
    {
        base.Reset();
        RewardDetailsCircular?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        RewardDetailsCircular?.Tick();
    }

    public void OnClickedItemThumbnail(long id) => Clicked.Take(LayerFightReceptionShopTournamentRewardDialogButtonId.ItemDetail, id, Interactable);

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerFightReceptionShopTournamentRewardDialogButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case LayerFightReceptionShopTournamentRewardDialogButtonId.ItemDetail:
                SoundManager.PlayCommon("select");
                MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, Clicked.About, isBlackFrame: false);
                break;
        }

        return StateStackResult.Yield;
    }

    /// <summary>The player's wins; -1: not on the ladder.</summary>
    private static int Reached()
    {
        var id = GameData.GetCurrentShopTournamentRecord()?.Id;
        var ladders = GameData.Answer<GetShopTournamentListResponse>()?.ShopTournamentList;
        return ladders?.FirstOrDefault(row => row.ShopTournamentId == id && row.IsJoin)?.WinCount ?? -1;
    }

    private static string Condition(int wins) =>
        wins < 1 ? GameData.GetLocalizedText(PARTICIPATION_AWARD_CONDITION) : GameData.GetLocalizedText(REWARD_CONDITION, wins);
}
