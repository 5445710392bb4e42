namespace Client.Scenes.Menus;

public sealed class EventFightRecord : CircularRecordMenu
{
    public EventFightRecord(EventFightData fight) => (Fight, PrefabKey) = (fight, nameof(EventFightEntity));

    public EventFightData Fight { get; }
}

/// <summary>A fight in the list: its difficulty, its stars, what drops, what it costs, how many are left today.</summary>
public sealed class EventFightEntity : CircularEntityMenu
{
    /// <summary>Places named after the difficulty, 1 to 4.</summary>
    [Scene] private Transform _places = null!;
    [Scene] private Label? _nameLabel, _leftLabel, _costLabel, _lockLabel;
    [Scene] private Image? _difficultyImage, _ticketImage;
    [Scene] private SceneObject[] _stars = [];
    [Scene] private SceneObject? _open, _locked, _noneLeft;
    [Scene] private Image[] _drops = [];
    /// <summary>The opponent, if it isn't always the same one.</summary>
    [Scene] private Image? _characterSkin;
    [Scene] private Atlas? _difficultyAtlas, _skinAtlas;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not EventFightRecord { Fight: var fight }) return;
        var isLocked = fight.IsLock;
        foreach (var place in _places) GameHelper.SetActive(place, place.Name == $"{Math.Clamp(fight.Difficulty, 1, 4)}");
        foreach (var place in _places.Object.All<RawImage>(Reach.Below, hidden: true)) place.Color = isLocked ? new(0.28f, 0.24f, 0.45f) : Color.White;
        _nameLabel?.Text = fight.FightLevel;
        _characterSkin?.Sprite = fight.IsOpponentShown
            ? _skinAtlas?.Get(GameData.FightSkinIdToSkinAssetName(GameData.CharacterIdToFightSkinId(fight.CharacterId)))
            : null;
        GameHelper.SetActive(_characterSkin, fight.IsOpponentShown);
        _difficultyImage?.Sprite = _difficultyAtlas?.Get(GameData.CharacterFightGradeDifficultyAssetName(fight.Difficulty));
        for (var i = 0; i < _stars.Length; i++) GameHelper.SetActive(_stars[i], fight.IsAchievementList.ElementAtOrDefault(i));
        for (var i = 0; i < _drops.Length; i++)
        {
            GameHelper.SetActive(_drops[i], i < fight.Dropitems.Length);
            if (i < fight.Dropitems.Length) _drops[i].Sprite = GameData.ItemIdToSprite(fight.Dropitems[i].Id, true);
        }

        _ticketImage?.Sprite = GameData.ItemIdToSprite(fight.ChallengeItemId, true);
        _costLabel?.Text = $"−{fight.ChallengeItemConsumption}";
        _leftLabel?.Text = fight.FightsLeft is > 0 and var left ? GameData.GetLocalizedText("EVENT_FIGHTS_LEFT", left) : "";
        GameHelper.SetActive(_noneLeft, fight.FightsLeft < 1 && !isLocked);
        GameHelper.SetActive(_open, !isLocked);
        GameHelper.SetActive(_locked, isLocked);
        _lockLabel?.Text = fight.UnlockCondition;
    }
}
