/*
 * Describes a trigger by its types, a keyword, four parameters and filters for two separate cards.
 * Each card has two filter slots of three values, and the properties gather the slots per card so
 * that a filter's type and its values share an index.
 */
namespace Client.DataModel.Tables;

/// <summary>The event that triggers an ability. Row 0 is the empty one.</summary>
public sealed class TriggerConditionRecord : MasterRecord<long>
{
    [Member(typeof(TriggerUniqueType))] public byte UniqueType;
    public int Keyword;
    [Member(typeof(TriggerType))] public int Type;
    public int[] Values = new int[4];
    [Member(typeof(CardFilterType))] public int Card1Filter1;
    public int[] Card1Filter1Values = new int[3];
    [Member(typeof(CardFilterType))] public int Card1Filter2;
    public int[] Card1Filter2Values = new int[3];
    [Member(typeof(CardFilterType))] public int Card2Filter1;
    public int[] Card2Filter1Values = new int[3];
    [Member(typeof(CardFilterType))] public int Card2Filter2;
    public int[] Card2Filter2Values = new int[3];

    /// <summary>
    /// Card1FilterTypes[1] is Card1Filter2, and its values are Card1FiltersValues[1]. The array is
    /// built anew on each read, so a change to it doesn't reach the fields.
    /// </summary>
    public CardFilterType[] Card1FilterTypes => [(CardFilterType)Card1Filter1, (CardFilterType)Card1Filter2];
    public int[][] Card1FiltersValues => [Card1Filter1Values, Card1Filter2Values];
    public CardFilterType[] Card2FilterTypes => [(CardFilterType)Card2Filter1, (CardFilterType)Card2Filter2];
    /// <summary>
    /// Keep this order equal to that of Card2FilterTypes, or filters get the other slot's values.
    /// </summary>
    public int[][] Card2FiltersValues => [Card2Filter1Values, Card2Filter2Values];
}

public sealed class TriggerConditionTable : MasterTable<long, TriggerConditionRecord>;
