namespace Client.DataModel.Tables;

/// <summary>Experience for a fight's outcome: 1 win, 2 loss, 3 any other.</summary>
public sealed class ExpRecord : MasterRecord<int>
{
    public int Exp;
}

public sealed class ExpTable : MasterTable<int, ExpRecord>;
