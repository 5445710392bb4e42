/*
 * Rows combine a banner's picture and dates with up to two texts and the transition it leads to,
 * with two scenes and two parameters.
 */
namespace Client.DataModel.Tables;

/// <summary>A banner of the menus.</summary>
public sealed class BannerRecord : MasterRecord<long>
{
    public long Category;
    public long BannerType;
    [Date] public string StartDate = "";
    [Date] public string EndDate = "";
    [Date] public string EventEndDate = "";
    public long VisibleFG;
    public long BannerRouleId;
    public string RouleCondition = "";
    [TextId] public string TextRouleId = "";
    /// <summary>
    /// Holds a date, as the attribute shows, although the name suggests a general condition;
    /// RouleCondition above is a plain string.
    /// </summary>
    [Date] public string Text1Condition = "";
    [TextId] public string TextRouleId2 = "";
    [Date] public string Text2Condition = "";
    public long Priority;
    public long ActiveFG;
    /// <summary>
    /// Names an asset bundle, so the value must match one that exists.
    /// </summary>
    [Asset(AssetKind.Bundle)] public string BannerImageId = "";
    public long TransitionType;
    public string TransitionScenes01 = "";
    public string TransitionScenes02 = "";
    public string Params01 = "";
    public string Params02 = "";
}

public sealed class BannerTable : MasterTable<long, BannerRecord>;
