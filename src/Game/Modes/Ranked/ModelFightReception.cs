namespace Client.Scenes.Menus;

public sealed class ModelFightReception : ModelMenuBase
{
    /// <summary>Links in the tables name them.</summary>
    public enum FightSubScene { None, FriendFight, ShopTournament, RankFight, SeasonReward, Ranking }
}
