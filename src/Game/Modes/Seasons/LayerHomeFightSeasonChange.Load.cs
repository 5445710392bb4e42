using System.Globalization;
using Client.DataModel.Tables;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>The creature and the texts of the season that has ended, and of the one that begins.</summary>
public sealed partial class LayerHomeFightSeasonChange
{
    private const string SeasonChangeAssetBundleNameFormat = "seasonchange/{0}/{1}{2}", RewardAssetFolderName = "reward", Unit = "unit";

    [Scene] public Label? SeasonChangeSeasonTitle, SeasonChangeSubTitle, CertificateSeasonTitle, CertificateFlavorText;
    [Scene] public Label? NextSeasonSeasonTitle, NextSeasonSubTitle;
    [Scene] public RawImage? SeasonChangeUnitImage, SeasonChangeUnitUpImage, CertificateUnitImage, NextSeasonUnitImage, NextSeasonUnitUpImage;
    [Scene] public Image? CertificateClanColorBgImage;

    /// <summary>If a picture can't be loaded, its place stays empty and the ceremony goes on.</summary>
    private IEnumerator SqStateSetSeasonChangeResources_(StateStack s, SeasonRecord? finished, SeasonRecord? next, int group)
    {
        SystemUI.ResetMask();
        MenuStateDelegates.PushStateBannerLoader(s, [.. new[] { finished, next }.OfType<SeasonRecord>().Select(PictureOf).Distinct()], Model!.TextureMap);
        yield return null;
        Show(finished, SeasonChangeSeasonTitle, SeasonChangeSubTitle, SeasonChangeUnitImage, SeasonChangeUnitUpImage, CertificateUnitImage);
        Show(next, NextSeasonSeasonTitle, NextSeasonSubTitle, NextSeasonUnitImage, NextSeasonUnitUpImage);
        CertificateSeasonTitle?.Text = GameData.GetLocalizedText(finished?.SeasonNameId);

        // The sheet behind the certificate takes the colour of the Fold whose card could be won.
        var card = GameData.RankingRewardGroupTable?.Records
            .Find(row => row.RankingRewardGroupId == group && (gv.ItemType)row.Type is gv.ItemType.Card or gv.ItemType.SpCard)?.ItemId;
        if (card != null && GameData.UnitTable?[card.Value] is { } unit && GameData.ClanTable?[unit.ClanId] is { } clan)
            CertificateClanColorBgImage?.Color = clan.ImageColor.ToColor();
    }

    private void Show(SeasonRecord? season, Label? title, Label? subtitle, params RawImage?[] images)
    {
        title?.Text = GameData.GetLocalizedText(season?.SeasonNameId);
        subtitle?.Text = GameData.GetLocalizedText($"SEASON_SUBTITLE_{season?.SeasonRewardId}");
        var texture = season == null ? null : Model!.TextureMap[PictureOf(season)];
        foreach (var image in images)
        {
            GameHelper.SetActive(image, texture != null);
            image?.Texture = texture;
        }
    }

    /// <summary>A season's bundle and texture, which have the same name.</summary>
    private static string PictureOf(SeasonRecord season) =>
        string.Format(CultureInfo.InvariantCulture, SeasonChangeAssetBundleNameFormat + ",{1}{2}", RewardAssetFolderName, Unit, season.SeasonRewardId);
}
