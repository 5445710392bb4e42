using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A fight of the climb: the opponent, and how it ended. The next fight has neither yet.</summary>
public sealed class UIShopTournamentFightHistoryItem : CircularEntityMenu
{
    [Scene] private SceneObject? _nextFightRoot, _historyRoot, _winLabel, _loseLabel;
    [Scene] private Label? _countLabel, _playerNameLabel;
    [Scene] private Image? _emblemImage, _titleImage;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ShopTournamentFightHistoryRecord fight) return;
        GameHelper.SetActive(_historyRoot, !fight.IsNext);
        GameHelper.SetActive(_nextFightRoot, fight.IsNext);
        GameHelper.SetActive(_winLabel, !fight.IsNext && fight.IsWin);
        GameHelper.SetActive(_loseLabel, !fight.IsNext && !fight.IsWin);
        _countLabel?.Text = GameData.GetLocalizedTextWithFormat("FIGHTRECEPTION_SHOP_TOURNAMENT_FIGHT_COUNT", $"{fight.FightCount}");
        if (fight.IsNext) return;
        _playerNameLabel?.Text = fight.PlayerName;
        Show(_emblemImage, GameData.EmblemSpriteName(fight.PlayerEmblemId));
        Show(_titleImage, GameData.HonourSpriteName(fight.PlayerTitleId));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResourceHelper.ReleaseUGuiImage(_emblemImage);
        ResourceHelper.ReleaseUGuiImage(_titleImage);
    }

    private static void Show(Image? image, string sprite)
    {
        if (image != null) image.OverrideSprite = GameData.GetSpriteFromAtlas(sprite);
    }
}

/// <summary>An item from a climb that is over.</summary>
public sealed class UIShopTournamentResultItem : CircularEntityMenu
{
    [Scene] private UIItemThumbnail? _thumbnail;
    [Scene] private Label? _countLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (argv.ElementAtOrDefault(1) is not ShopTournamentResultRecord prize) return;
        _thumbnail?.Setup((int)prize.RewardItemType, prize.RewardId, prize.ItemKit, () => prize.Callback?.Invoke(prize.RewardId));
        _countLabel?.Text = new ModelItem((int)prize.RewardItemType, prize.RewardId, prize.ItemCount).NameAndCount;
    }
}

/// <summary>Fixed places for the prizes. Any more than that aren't shown.</summary>
public sealed class UIShopTournamentResultListItem : Component
{
    [Scene] private UIShopTournamentResultItem[] _items = [];

    public void Setup(ShopTournamentResultRecord[] prizes)
    {
        for (var i = 0; i < _items.Length; i++)
        {
            GameHelper.SetActive(_items[i], i < prizes.Length);
            if (i < prizes.Length) _items[i].Setup([i, prizes[i]]);
        }
    }
}

/// <summary>What a number of wins brings: a rung with its items, bright once it has been reached.</summary>
public sealed class UIShopTournamentRewardDetailItem : CircularEntityMenu
{
    /// <summary>The number of wins; the items, one per line.</summary>
    [Scene] private Label? _conditionLabel, _thingsLabel;
    [Scene] private SceneObject? _receivedRoot;
    [Scene] private UIItemThumbnail[] _things = [];

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not ShopTournamentRewardDetailRecord step) return;
        _conditionLabel?.Text = step.RewardCondition;
        GameHelper.SetActive(_receivedRoot, step.IsReceived);
        var things = step.RewardGroupList.Where(row => row.ItemCount > 0).ToArray();
        for (var i = 0; i < _things.Length; i++)
        {
            GameHelper.SetActive(_things[i], i < things.Length);
            if (i >= things.Length) continue;
            var (type, id) = (things[i].ItemType, things[i].ItemId);
            _things[i].Setup(type, id, step.ItemKit, () => step.Callback?.Invoke(id));
        }

        _thingsLabel?.Text = string.Join('\n', things.Select(thing => new ModelItem(thing.ItemType, thing.ItemId, (int)thing.ItemCount).NameAndCount));
    }
}

/// <summary>An item that the next win brings.</summary>
public sealed class UIRewardItem : CircularEntityMenu
{
    [Scene] private UIItemThumbnail? _thumbnail;
    [Scene] private Label? _countLabel;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (argv.ElementAtOrDefault(1) is not RewardRecord reward) return;
        _thumbnail?.Setup((int)reward.RewardItemType, reward.RewardId, reward.ItemKit, reward.Callback == null ? null : () => reward.Callback(reward.RewardId));
        _countLabel?.Text = $"{reward.RewardCount:N0}";
    }
}

/// <summary>A card of the tournament's pack. A tap shows it large.</summary>
public sealed class UIPromotionPackCardItem : Component
{
    [Scene] private MenuCard? _card;

    public int SelectedIndex { get; private set; }
    public LayerFightReceptionShopTournament? ShopTournament { get; private set; }
    public ModelCard? ModelCard { get; private set; }

    public void Setup(long cardId, IllustKit? kit, int index, LayerFightReceptionShopTournament screen)
    {
        (SelectedIndex, ShopTournament, ModelCard) = (index, screen, new(cardId, 0, 1, false, false));
        _card?.Setup(ModelCard, kit);
    }

    [SceneCall] private void OnClickedButton(string name) => ShopTournament?.OnClickedPromotionPackCard(SelectedIndex);
}
