namespace Client.DataModel.Tables;

/// <summary>The grade that the computer takes a card for. Ids repeat: one row per phase.</summary>
[Ref("Unit")]
public sealed class PhaseAICorrectionGradeRecord : MasterRecord<long>
{
    public int PhaseType;
    public int CorrectionGrade;
}

public sealed class PhaseAICorrectionGradeTable : MasterTable<long, PhaseAICorrectionGradeRecord>;
