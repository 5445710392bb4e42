using Client.Scenes.Menus;

namespace Client.Scenes.FightResult;

/// <summary>A parcel that lands, unfolds, and shows what is in it.</summary>
public sealed class TreasureBox : Component
{
    private const float Height = 150, Lands = 0.45f;

    /// <summary>The papers by rarity: plain, teal, violet, gold.</summary>
    [Scene] private Sprite[] _papers = [];
    [Scene] private Image? _paper;
    [Scene] private SceneObject? _thing;
    /// <summary>Most things are shown without the frame that they have in lists.</summary>
    [Scene] private Atlas? _thingsAtlas;
    [Scene] private Image? _bare;
    [Scene] private UIItemThumbnail? _item;
    [Scene] private Label? _countLabel;
    /// <summary>The light around the rarest things.</summary>
    [Scene] private SceneObject? _light;

    private Action? _tapped;

    public void Setup(DropItemData drop, ItemKit? kit, Action? tapped)
    {
        _tapped = tapped;
        _paper?.Sprite = _papers.ElementAtOrDefault(drop.Rarity - 1);
        _bare?.Sprite = _thingsAtlas?.Get($"thing{drop.ItemId}");
        GameHelper.SetActive(_bare, _bare?.Sprite != null);
        GameHelper.SetActive(_item, _bare?.Sprite == null);
        if (_bare?.Sprite == null) _item?.Setup(drop.ItemId, kit);
        _countLabel?.Text = drop.Count > 1 ? $"{drop.Count:N0}" : "";
        GameHelper.SetActive(_light, drop.Rarity >= 4);
        Show(0);
    }

    public void Open(ResultPace pace, float seconds) => pace.Move(seconds, Show, Ease.Linear);

    /// <summary>The parcel falls, hits the table as a folded square, and opens.</summary>
    private void Show(float t)
    {
        var (fall, open) = (Math.Clamp(t / Lands, 0, 1), Math.Clamp((t - Lands) / (1 - Lands), 0, 1));
        var unfolded = Tween.At(Ease.OutBack, open);
        if (_paper != null)
        {
            _paper.Color = _paper.Color with { A = Math.Clamp(fall * 3, 0, 1) };
            _paper.Transform.LocalScale = new(0.45f + 0.55f * unfolded, 0.6f + 0.4f * unfolded, 1);
            _paper.Transform.LocalAngles = new(0, 0, 40 * (1 - fall));
            _paper.Transform.AnchoredPosition = _paper.Transform.AnchoredPosition with { Y = Height * (1 - fall) * (1 - fall) };
        }

        if (_thing != null) _thing.Transform.LocalScale = new(open > 0 ? unfolded : 0);
        _countLabel?.Color = _countLabel.Color with { A = open };
    }

    [SceneCall] private void OnTapped() => _tapped?.Invoke();
}
