using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>A rank in ranked fights: a star with its name on it. Legends have no further ranks but stages, whose number is below.</summary>
public sealed class RankStar : Component
{
    [Scene] private Atlas? _atlas;
    [Scene] private Image? _star, _name;
    [Scene] private Label? _stageLabel;

    public void Show(SpritePool sprites, int rank, long points)
    {
        _star?.Sprite = sprites.GetSpriteFromAtlas(GameData.RankNoToRankIconAssetBundleName(rank), _atlas);
        _stageLabel?.Text = rank == gv.Rank_Legend_Id && GameData.LegendRankStageNumberByPoint(points) is > 0 and var stage ? $"{stage}" : "";
        if (_name == null) return;
        var word = _name.Sprite = sprites.GetSpriteFromAtlas(GameData.RankNoToRankTextImageAssetBundleName(rank), _atlas);
        // Words are wider than letters, and keep their proportions.
        if (word != null && word.Size.X > 0) _name.Transform.Resize(_name.Transform.Size.X, _name.Transform.Size.X * word.Size.Y / word.Size.X);
    }
}
