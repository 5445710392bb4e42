namespace Client.DataModel.Tables;

/// <summary>How well the opponent of a single fight thinks, whatever his deck says. Its id is that of an episode, of a fighter's grade, or of a ranked opponent's deck.</summary>
public sealed class FightMindRecord : MasterRecord<long>
{
    /// <summary>The number of a mind.</summary>
    public int Mind;
    /// <summary>The same for a player who keeps losing this episode; 0 = he gets no help.</summary>
    public int Kinder;
}

public sealed class FightMindTable : MasterTable<long, FightMindRecord>;
