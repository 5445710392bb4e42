namespace Client.DataModel.Tables;

/// <summary>The banner and character of an event, one row per event.</summary>
public sealed class ClanEventBannerRecord : MasterRecord<int>
{
    [Group("ClanEvent.Id")] public long EventId;
    [Ref("Character")] public long CharacterId;
    [Asset(AssetKind.Bundle, "clanevent/{0}")] public string Banner = "";
    [Asset(AssetKind.Bundle, "skinmids/{0}")] public string Character = "";
    [Asset(AssetKind.Bundle, "clanevent/{0}")] public string Title = "";
}

public sealed class ClanEventBannerTable : MasterTable<int, ClanEventBannerRecord>;
