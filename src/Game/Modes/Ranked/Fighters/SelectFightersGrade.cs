using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>A grade as a row of the list.</summary>
public sealed class SelectFightersGradeRecord : CircularRecordMenu
{
    public SelectFightersGradeRecord(FightersGradeData grade) => (Grade, IsLock, PrefabKey) = (grade, grade.IsLock, nameof(UISelectFightersGradeEntity));

    public FightersGradeData Grade { get; }
    public bool IsLock { get; private set; }
    /// <summary>The grade opens before the player's eyes.</summary>
    public bool IsNewOpenFightersGrade { get; private set; }
    /// <summary>The grade that the player opened last, or the one recommended next.</summary>
    public bool IsChosen { get; set; }
    /// <summary>When the list appears, rows slide in one after the other.</summary>
    public bool SlidesIn { get; set; } = true;

    /// <summary>The row looks locked until its moment has come.</summary>
    public void SetNewOpenFightersGrade() => IsNewOpenFightersGrade = IsLock = true;
    public void UpdateLockState(bool isLock) => IsLock = isLock;
}

/// <summary>A grade: its difficulty, its stars, what drops, how many fights are left. The harder it is, the later the hour in its picture.</summary>
public sealed class UISelectFightersGradeEntity : CircularEntityMenu
{
    private const float Apart = 0.05f, Seconds = 0.25f, Dawn = 0.6f;

    /// <summary>Places named after the difficulty, 1 to 4.</summary>
    [Scene] private Transform _places = null!;
    [Scene] private Transform _body = null!;
    [Scene] private Label? _difficultyLabel, _restrictionCount, _unlockCondition;
    [Scene] private Image? _difficultyImage;
    [Scene] private SceneObject[] _gradeAchievementList = [];
    [Scene] private SceneObject? _stars, _noRestrictionCountRoot, _lockedBase, _chosenFrame;
    [Scene] private Image[] _dropItemIconList = [];
    [Scene] private OverlapIcon? _fgOverlapIcon;
    [Scene] private Atlas? _characterFightAtlas;

    private SelectFightersGradeRecord? _record;

    /// <summary>The padlock is still opening.</summary>
    public bool IsOverlapIconAnimation => _fgOverlapIcon != null && _fgOverlapIcon.IsPlaying();

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not SelectFightersGradeRecord record) return;
        _record = record;
        var grade = record.Grade;
        foreach (var place in _places) GameHelper.SetActive(place, place.Name == $"{Math.Clamp(grade.DifficultyId, 1, 4)}");
        _difficultyLabel?.Text = GameData.GetDifficulyLabelString(grade.DifficultyId);
        _difficultyImage?.Sprite = _characterFightAtlas?.Get(GameData.CharacterFightGradeDifficultyAssetName(grade.DifficultyId));
        for (var i = 0; i < _gradeAchievementList.Length; i++) GameHelper.SetActive(_gradeAchievementList[i], grade.IsAchievement.ElementAtOrDefault(i));
        for (var i = 0; i < _dropItemIconList.Length; i++)
        {
            GameHelper.SetActive(_dropItemIconList[i], i < grade.CharacterFightDropItemIdList.Length);
            if (i < grade.CharacterFightDropItemIdList.Length)
                _dropItemIconList[i].Sprite = GameData.ItemIdToSprite(grade.CharacterFightDropItemIdList[i], true);
        }

        _unlockCondition?.Text = grade.UnlockCondition;
        UpdateRestrictionCount(grade);
        ShowLock(record.IsLock);
        if (record.IsLock) _fgOverlapIcon?.Initialize(OverlapIcon.State.Close);
        Tick();
        SlideIn(record);
    }

    public override void Tick() => GameHelper.SetActive(_chosenFrame, _record?.IsChosen == true);

    public override void Reset()
    {
        base.Reset();
        _record = null;
    }

    public void UpdateRestrictionCount(FightersGradeData grade)
    {
        _restrictionCount?.Text = grade is { IsRestrictionFight: true, IsLock: false, RestrictionCount: > 0 } ? grade.RemainingFightLabel : "";
        GameHelper.SetActive(_noRestrictionCountRoot, grade is { IsRestrictionFight: true, IsLock: false, RestrictionCount: < 1 });
    }

    /// <summary>The padlock opens; afterwards <see cref="FighterGradeUnlock"/> removes it.</summary>
    public void UpdateLockState()
    {
        SoundManager.Play("home", "unlock_key");
        _fgOverlapIcon?.UpdateState(OverlapIcon.State.Open);
        _record?.UpdateLockState(false);
    }

    /// <summary>Day breaks in the grade's picture.</summary>
    public void FighterGradeUnlock()
    {
        ShowLock(false);
        Tween.Run(this, 0.2f, 1, Dawn, Ease.OutSine, Shade);
    }

    private void ShowLock(bool isLock)
    {
        GameHelper.SetActive(_lockedBase, isLock);
        GameHelper.SetActive(_stars, !isLock);
        GameHelper.SetActive(_difficultyImage, !isLock);
        Shade(isLock ? 0.2f : 1);
    }

    private void Shade(float light)
    {
        foreach (var place in _places.Object.All<RawImage>(Reach.Below, hidden: true))
            place.Color = new(0.1f + 0.9f * light, 0.05f + 0.95f * light, 0.25f + 0.75f * light);
    }

    private void SlideIn(SelectFightersGradeRecord record)
    {
        if (!record.SlidesIn) return;
        record.SlidesIn = false;
        var (wait, width) = (Index * Apart, Transform.Size.X);
        Tween.Run(this, 0, 1, wait + Seconds, Ease.Linear, t =>
        {
            var own = Math.Clamp((t * (wait + Seconds) - wait) / Seconds, 0, 1);
            _body.LocalPosition = new(width * MathF.Pow(1 - own, 3), 0, 0);
        });
    }
}
