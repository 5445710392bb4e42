namespace Client.Scenes.Menus;

/// <summary>A line in a list of ways to sort or filter: a clan, or another choice beside them.</summary>
/// <param name="clanIcon">Null for a line that isn't a clan.</param>
/// <param name="clanId">0 for a line that isn't a clan.</param>
/// <param name="questSortTypeId">Distinguishes lines without a clan if there are several.</param>
public sealed class SortTypeClanRecord(Sprite? clanIcon, long clanId, string clanName, bool isSelect, int questSortTypeId = 0) : CircularRecordMenu
{
    public Sprite? ClanIcon { get; } = clanIcon;
    public long ClanId { get; } = clanId;
    public string ClanName { get; } = clanName;
    public bool IsSelect { get; set; } = isSelect;
    public int QuestSortTypeId { get; } = questSortTypeId;
}
