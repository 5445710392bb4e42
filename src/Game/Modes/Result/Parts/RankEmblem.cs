using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>A rank's star with its name on it; the highest rank has numbers in place of more ranks.</summary>
public sealed class RankEmblem : Component
{
    [Scene] private Image? _star, _name;
    [Scene] private Label? _stageLabel;

    public void Show(SpritePool sprites, int rank, long points)
    {
        _star?.Sprite = sprites.GetSprite(GameData.RankNoToRankIconAssetBundleName(rank));
        if (_name != null)
        {
            var word = _name.Sprite = sprites.GetSprite(GameData.RankNoToRankTextImageAssetBundleName(rank));
            // Words are longer than letters, and keep their form.
            if (word != null && word.Size.X > 0) _name.Transform.Resize(_name.Transform.Size.X, _name.Transform.Size.X * word.Size.Y / word.Size.X);
        }

        _stageLabel?.Text = rank == RankWay.Legend && GameData.LegendRankStageNumberByPoint(points) is > 0 and var stage ? $"{stage}" : "";
    }
}
