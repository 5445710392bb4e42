using Client.Scenes.Menus;
using Client.Scenes.Parcels;

namespace Client.DataModel;

/// <summary>The screen with which the fight reception opens.</summary>
public enum FightMode
{
    None, SeasonRewardView, SeasonRankingView, RankMatching, RoomJoinOrCreate, FightTableDetail, RoomSearch, DeckSelect, ShopTournament, DeckCreate,
}

/// <summary>Small values that one screen leaves for another.</summary>
public sealed partial class GameData
{
    private static Parcel? _unseenReward;

    /// <summary>The challenge or training last begun had not been cleared before: after a win its menu shows the reward.</summary>
    public static bool ShowRewardInExtraFight { get; private set; }
    public static FightMode SelectedFightMode { get; private set; }
    /// <summary>The last fight. If set, the fight reception starts it again.</summary>
    public static Parcel? RetryFightParcel { get; private set; }
    /// <summary>How much of a fight plays by itself, as chosen before it.</summary>
    public static int AutoMode { get; private set; }

    public static void SetShowRewardInExtraFight(bool value) => ShowRewardInExtraFight = value;
    public static void SetUnseenReward(Parcel? way) => _unseenReward = way;

    /// <summary>Where the way home leads first: to what an earlier fight has brought, if the player hasn't seen it yet. Null: nowhere.</summary>
    public static Parcel? TakeUnseenReward()
    {
        if (KeptClimb.Load() != null) return new(new FightTopParcel(new ShopTournamentParcel()));
        var way = _unseenReward;
        _unseenReward = null;
        return way;
    }

    public static void SetSelectedFightMode(FightMode mode) => SelectedFightMode = mode;
    public static void ResetSelectedFightMode() => SelectedFightMode = FightMode.None;
    public static void SetRetryFightParcel(Parcel? parcel) => RetryFightParcel = parcel;
    public static void SetRetryFightParcel(long deckId, FightType fightType) => RetryFightParcel = new(new RetryFightParcel(fightType, deckId, false));
    public static void ResetRetryFightParcel() => RetryFightParcel = null;
    public static void SetAutoMode(int mode) => AutoMode = mode;
}
