namespace Client.DataModel.Tables;

/// <summary>A login bonus: its days, card and talk.</summary>
public sealed class LoginBonusDateRecord : MasterRecord<long>
{
    public long LoginBonusType;
    public long LoginBonusGroupId;
    [Asset(AssetKind.Bundle)] public string BackgroundAssetBundleName = "";
    public long LoginBonusTalkGroupId;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [TextId] public string CaptionLocalizeId = "";
}

public sealed class LoginBonusDateTable : MasterTable<long, LoginBonusDateRecord>;
