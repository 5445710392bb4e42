namespace Client.Scenes.Menus;

public sealed class ModelFightReception : ModelMenuBase
{
    /// <summary>The fight tab's screens, as links in the tables name them.</summary>
    public enum FightSubScene { None, FriendFight, ShopTournament, RankFight, SeasonReward, Ranking }
}
