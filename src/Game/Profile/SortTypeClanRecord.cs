namespace Client.Scenes.Menus;

/// <summary>A line of a list by which things are sorted or filtered: a clan, or a choice beside them.</summary>
/// <param name="clanIcon">None for a line that is no clan.</param>
/// <param name="clanId">0 for a line that is no clan.</param>
/// <param name="questSortTypeId">Tells lines without a clan apart, where there are several.</param>
public sealed class SortTypeClanRecord(Sprite? clanIcon, long clanId, string clanName, bool isSelect, int questSortTypeId = 0) : CircularRecordMenu
{
    public Sprite? ClanIcon { get; } = clanIcon;
    public long ClanId { get; } = clanId;
    public string ClanName { get; } = clanName;
    public bool IsSelect { get; set; } = isSelect;
    public int QuestSortTypeId { get; } = questSortTypeId;
}
