using Plinth.Media.Middleware;
using ButtonId = Client.Scenes.Menus.LayerHomeCharacterFightGradeListDialogButtonId;

namespace Client.Scenes.Menus;

public enum LayerHomeCharacterFightGradeListDialogButtonId { None, SelectGrade, Decision, Close }

/// <summary>The fighter's grades. A tap on a grade opens its detail; on a locked one, its condition; on one without fights left, the refill.</summary>
public sealed partial class LayerHomeCharacterFightGradeListDialog : LayerMenuButtonsDialog<LayerHomeCharacterFightGradeListDialogButtonId>
{
    private const float RowHeight = 153;

    [Scene] private FighterStage? _stage;
    [Scene] private Image? _characterName;
    [Scene] private Label? _maxOpenBondsNumber, _talkLabel;
    [Scene] private CircularViewerMenu? _fightersGradePanelCircular;

    public ModelHome? ModelHome { get; private set; }
    public long SelectedCharacterId { get; private set; }
    public int BondsLevel { get; private set; }
    public int BondsPoint { get; private set; }
    public List<FightersGradeData> FightersGradeData { get; private set; } = [];
    public bool NewOpenFightersGrade { get; private set; }
    public int SelectedFightersGradeIndex { get; private set; }
    /// <summary>While the player is buying fights, nothing else can be chosen.</summary>
    public bool IsRecoverFightCountDialog { get; private set; }

    private IEnumerable<SelectFightersGradeRecord> Records => _fightersGradePanelCircular!.Records.OfType<SelectFightersGradeRecord>();

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller, at home.</param>
    /// <param name="characterId">The fighter.</param>
    /// <param name="name">The picture of the fighter's name.</param>
    /// <param name="isNewGrade">A grade has just been opened.</param>
    public static Answer Open(StateStack s, IOpener from, long characterId, Sprite? name, Bonds bonds, List<FightersGradeData> grades, bool isNewGrade) =>
        WayIn.Dialog<LayerHomeCharacterFightGradeListDialog>(s, from, "Home_CharacterFightGradeListDialog",
            from.Opener.Model, characterId, name, bonds.Level, bonds.Points, grades, ((ModelHome)from.Opener.Model!).ObjectPool, isNewGrade);

    /// <param name="argv">
    /// Answer, camera, the home's model, the character, the picture of their name, bonds level and points, the grades, the figures,
    /// and whether a grade has just been opened.
    /// </param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        ModelHome = argv.SafeGetElementAt(2) as ModelHome;
        SelectedCharacterId = argv.SafeGetElementAt(3) as long? ?? 0;
        _characterName?.OverrideSprite = argv.SafeGetElementAt(4) as Sprite;
        (BondsLevel, BondsPoint) = (argv.SafeGetElementAt(5) as int? ?? 0, argv.SafeGetElementAt(6) as int? ?? 0);
        FightersGradeData = argv.SafeGetElementAt(7) as List<FightersGradeData> ?? [];
        NewOpenFightersGrade = argv.SafeGetElementAt(9) is true;
        IsRecoverFightCountDialog = false;
        CloseId = DialogButtonId.Button1;
        FighterName.Fit(_characterName);
        _maxOpenBondsNumber?.Text = GameData.GetLocalizedText("FIGHTERS_BONDS_LEVEL", BondsLevel);
        _talkLabel?.Text = GameData.GetLocalizedText($"FIGHTERS_GRADES_{SelectedCharacterId}");
        _stage?.Show(argv.SafeGetElementAt(8) as ObjectPool, GameData.CharacterIdToFightSkinId(SelectedCharacterId), "smile");
        Fsm.Init(StateIdle_);
        if (NewOpenFightersGrade) Fsm.Push(StateNewOpenFightersGradeEffect_());
        PushStateTransitionInAnimation(Fsm, MoveSeconds);
        Fsm.Push(StateInit_);
    }

    public override void Reset()
    {
        base.Reset();
        _stage?.Clear();
        _fightersGradePanelCircular?.ClearRecords();
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _fightersGradePanelCircular!.Tick();
    }

    public override void DoInput()
    {
        if (_fightersGradePanelCircular!.IsSelected && !IsRecoverFightCountDialog && Interactable && Clicked.Id == default)
        {
            SelectedFightersGradeIndex = _fightersGradePanelCircular.SelectedIndex;
            Clicked.Take(ButtonId.Decision);
        }

        base.DoInput();
    }

    protected override StateStackResult StateInit_(StateStack s)
    {
        SystemUI.ResetMask();
        var rows = FightersGradeData.Select(grade => new SelectFightersGradeRecord(grade)).ToArray();
        if (NewOpenFightersGrade) Array.FindLast(rows, row => !row.IsLock)?.SetNewOpenFightersGrade();
        // Recommends the first grade with a missing star, otherwise the hardest one.
        var next = Array.FindIndex(rows, row => !row.IsLock && !row.Grade.IsAchievement.All(star => star));
        Choose(rows, next >= 0 ? next : Math.Max(0, Array.FindLastIndex(rows, row => !row.IsLock)));
        _fightersGradePanelCircular!.SetRecords(rows);
        s.Pull();
        return StateStackResult.Yield;
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case ButtonId.None:
                MenuStateDelegates.PushStateClickedHeader(s, this);
                break;
            case ButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Result?.ResultDialogButtonId = DialogButtonId.Button1;
                Close(s);
                break;
            case ButtonId.SelectGrade:
                SoundManager.PlayCommon("select");
                break;
            case ButtonId.Decision:
                SoundManager.PlayCommon("select");
                Decide(s, FightersGradeData[SelectedFightersGradeIndex]);
                break;
        }

        return StateStackResult.Yield;
    }

    private void Decide(StateStack s, FightersGradeData grade)
    {
        if (grade.IsLock)
        {
            LayerHomeMissionInfoDialog.Open(s, this, grade);
            return;
        }

        Choose([.. Records], SelectedFightersGradeIndex);
        if (grade is { IsRestrictionFight: true, RestrictionCount: < 1 })
        {
            IsRecoverFightCountDialog = true;
            s.Push(StateRecoveryFightCountSequence_(s));
            return;
        }

        LayerHomeCharacterFightMissionDetailDialog.Open(s, this, SelectedCharacterId, _characterName?.OverrideSprite, grade, new(BondsLevel, BondsPoint));
    }

    private static void Choose(SelectFightersGradeRecord[] rows, int index)
    {
        for (var i = 0; i < rows.Length; i++) rows[i].IsChosen = i == index;
    }

    /// <summary>Scrolls to the new grade, and its padlock springs open.</summary>
    private IEnumerator StateNewOpenFightersGradeEffect_()
    {
        var at = Records.ToList().FindIndex(row => row.IsNewOpenFightersGrade);
        if (at < 0) yield break;
        var list = _fightersGradePanelCircular!;
        var last = Math.Max(0, FightersGradeData.Count * RowHeight - list.Viewport.Size.Y);
        list.Content.AnchoredPosition = new(0, Math.Min(Math.Max(0, at - 1) * RowHeight, last), 0);
        yield return null;
        // The grade's row may only become visible now.
        for (var tick = 0; tick < 30 && Row() == null; tick++) yield return null;
        Row()?.UpdateLockState();
        yield return null;
        while (Row()?.IsOverlapIconAnimation == true) yield return null;
        Row()?.FighterGradeUnlock();

        UISelectFightersGradeEntity? Row() => Records.ElementAt(at).Entity as UISelectFightersGradeEntity;
    }
}
