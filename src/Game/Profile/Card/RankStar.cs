using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A rank in ranked fights: a star and its name. Legends have the number of their stage below it.</summary>
public sealed class RankStar : Component
{
    [Scene] private Atlas? _atlas;
    [Scene] private Image? _star, _rank;
    /// <summary>Hundreds, tens, ones.</summary>
    [Scene] private Image[] _digits = [];

    public void Show(int rank, long points, SpritePool sprites)
    {
        Put(_star, GameData.RankNoToRankIconAssetBundleName(rank));
        Put(_rank, GameData.RankNoToRankTextImageAssetBundleName(rank));
        // Words are longer than letters, and keep their form.
        var word = _rank?.Sprite;
        if (word != null && word.Size.X > 0) _rank!.Transform.Resize(_rank.Transform.Size.X, _rank.Transform.Size.X * word.Size.Y / word.Size.X);
        var stage = rank == gv.Rank_Legend_Id ? $"{GameData.LegendRankStageNumberByPoint(points)}" : "";
        for (var i = 0; i < _digits.Length; i++)
        {
            var at = stage.Length - _digits.Length + i;
            GameHelper.SetActive(_digits[i], at >= 0);
            if (at >= 0) Put(_digits[i], GameData.NumberToLegendStageNumberAssetBundleName(stage[at] - '0'));
        }

        void Put(Image? image, string sprite) => image?.Sprite = sprites.GetSpriteFromAtlas(sprite, _atlas);
    }
}
