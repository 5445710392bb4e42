using System.Globalization;
using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The pictures and words of the season that has ended, and of the one that begins.</summary>
public sealed partial class LayerHomeFightSeasonChange
{
    private const string SeasonChangeAssetBundleNameFormat = "seasonchange/{0}/{1}{2}", SeasonAssetFolderName = "season", RewardAssetFolderName = "reward";

    private static readonly string[] SeasonAssetNames = ["seasontitle", "subtitle"], RewardAssetNames = ["unit"];

    [Scene] public RawImage? SeasonChangeSeasonTitleImage, SeasonChangeSubTitleImage, SeasonChangeUnitImage, SeasonChangeUnitUpImage;
    [Scene] public RawImage? CertificateUnitImage;
    [Scene] public Label? CertificateSeasonTitle, CertificateFlavorText;
    [Scene] public Image? CertificateClanColorBgImage;
    [Scene] public RawImage? NextSeasonSeasonTitleImage, NextSeasonSubTitleImage, NextSeasonUnitImage, NextSeasonUnitUpImage;

    /// <summary>A picture that can't be had leaves its place empty, and the ceremony goes on.</summary>
    private IEnumerator SqStateSetSeasonChangeResources_(StateStack s, SeasonRecord? finished, SeasonRecord? next, int group)
    {
        SystemUI.ResetMask();
        string[] wanted =
        [
            .. new[] { finished, next }.OfType<SeasonRecord>().SelectMany(season => SeasonAssetNames.Select(name => Banner(SeasonAssetFolderName, name, season.Id))
                .Concat(RewardAssetNames.Select(name => Banner(RewardAssetFolderName, name, season.SeasonRewardId)))),
        ];
        MenuStateDelegates.PushStateBannerLoader(s, wanted, Model!.TextureMap);
        yield return null;

        Show(SeasonAssetFolderName, "seasontitle", finished?.Id, SeasonChangeSeasonTitleImage);
        Show(SeasonAssetFolderName, "subtitle", finished?.Id, SeasonChangeSubTitleImage);
        Show(RewardAssetFolderName, "unit", finished?.SeasonRewardId, SeasonChangeUnitImage, SeasonChangeUnitUpImage, CertificateUnitImage);
        CertificateSeasonTitle?.Text = GameData.GetLocalizedText(finished?.SeasonNameId);
        Show(SeasonAssetFolderName, "seasontitle", next?.Id, NextSeasonSeasonTitleImage);
        Show(SeasonAssetFolderName, "subtitle", next?.Id, NextSeasonSubTitleImage);
        Show(RewardAssetFolderName, "unit", next?.SeasonRewardId, NextSeasonUnitImage, NextSeasonUnitUpImage);

        // The sheet behind the certificate takes the colour of the Fold whose card could be won.
        var card = GameData.RankingRewardGroupTable?.Records.Find(row => row.RankingRewardGroupId == group && (gv.ItemType)row.Type is gv.ItemType.Card or gv.ItemType.SpCard)?.ItemId;
        if (card != null && GameData.UnitTable?[card.Value] is { } unit && GameData.ClanTable?[unit.ClanId] is { } clan) CertificateClanColorBgImage?.Color = clan.ImageColor.ToColor();
    }

    private void Show(string folder, string name, long? id, params RawImage?[] images)
    {
        var texture = id == null ? null : Model!.TextureMap[Banner(folder, name, id.Value)];
        foreach (var image in images)
        {
            GameHelper.SetActive(image, texture != null);
            image?.Texture = texture;
        }
    }

    /// <summary>Bundle and texture are called alike.</summary>
    private static string Banner(string folder, string name, long id) => string.Format(CultureInfo.InvariantCulture, SeasonChangeAssetBundleNameFormat, folder, name, id) + $",{name}{id}";
}
