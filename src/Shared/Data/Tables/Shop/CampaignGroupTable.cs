/*
 * Rows with the same CampaignGroupId form one list, and each adds a single CharacterFightDeck row
 * to it.
 */
namespace Client.DataModel.Tables;

/// <summary>A character's fights in a campaign.</summary>
public sealed class CampaignGroupRecord : MasterRecord<long>
{
    [Group("Campaign.CampaignGroup")] public long CampaignGroupId;
    [Ref("CharacterFightDeck")] public long CharacterFightId;
}

public sealed class CampaignGroupTable : MasterTable<long, CampaignGroupRecord>;
