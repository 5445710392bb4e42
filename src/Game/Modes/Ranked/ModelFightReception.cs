namespace Client.Scenes.Menus;

public sealed partial class ModelFightReception : ModelMenuBase
{
    /// <summary>Links in the tables name them.</summary>
    public enum FightSubScene { None, FriendFight, ShopTournament, RankFight, SeasonReward, Ranking }
}

/// <summary>Seeks an opponent for a ranked fight.</summary>
public sealed partial class LayerFightReceptionAutoMatch : LayerMenuBase<ModelMenuBase>
{
    /// <summary>Players of one group meet first. The ranks' table names them.</summary>
    public enum RankGroup { Rookie, E, D, C, B, A, S, Legend, RankGroupNum }
}
