namespace Client.DataModel.Tables;

/// <summary>The text of an ability and the keywords explained with it.</summary>
[Ref("Ability")]
public sealed class AbilityTextRecord : MasterRecord<long>
{
    public string Lang = "";
    public string Text = "";
    [Ref("KeywordDefinition")] public byte Keyword1Id;
    public long[] Keyword1Args = new long[2];
    [Ref("KeywordDefinition")] public byte Keyword2Id;
    public long[] Keyword2Args = new long[2];
    [Ref("KeywordDefinition")] public byte Keyword3Id;
    public long[] Keyword3Args = new long[2];
    [Ref("KeywordDefinition")] public byte Keyword4Id;
    public long[] Keyword4Args = new long[2];

    private static readonly long[] EmptyKeywordArgs = new long[2];
    private Keyword[]? _keywords;

    public Keyword[] Keywords => _keywords ??=
    [
        Slot(Keyword1Id, Keyword1Args), Slot(Keyword2Id, Keyword2Args), Slot(Keyword3Id, Keyword3Args), Slot(Keyword4Id, Keyword4Args),
    ];

    public int KeywordCount => Keywords.TakeWhile(keyword => keyword.Id != 0).Count();

    public bool IsOriginal => AbilityIds.KindOf(Id) == AbilityIds.Printed;
    public bool IsGrantNormal => AbilityIds.KindOf(Id) == AbilityIds.Granted;
    public bool IsTimedTrigger => AbilityIds.KindOf(Id) == AbilityIds.Timed;
    public bool ShouldShowInfo => IsOriginal || IsGrantNormal;
    public bool IsGrant => false;

    private static Keyword Slot(byte id, long[] args) => new(id, id == 0 ? EmptyKeywordArgs : args);

    /// <summary>A keyword with its arguments. Empty slots are equal whatever their arguments.</summary>
    public readonly struct Keyword(byte id, long[] args) : IEquatable<Keyword>
    {
        public readonly byte Id = id;
        public readonly long[] Args = args;

        public bool Equals(Keyword other) => Id == other.Id && (Id == 0 || Args.AsSpan().SequenceEqual(other.Args));
        public override bool Equals(object? other) => other is Keyword keyword && Equals(keyword);
        public override int GetHashCode() => Id == 0 || Args == null ? Id : Id ^ (int)Args[0] ^ (int)Args[1];
    }
}

public sealed class AbilityTextTable : MasterTable<long, AbilityTextRecord>;
