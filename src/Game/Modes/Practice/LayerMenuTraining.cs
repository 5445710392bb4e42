using Client.Scenes.Fight;
using Client.Scenes.Parcels;
using Nexa;
using Plinth.AssetBundles;
using Plinth.Media.Middleware;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>Lessons: each begins in the middle of a fight, at a position worth solving.</summary>
public sealed class LayerMenuTraining : LayerMenuExtraFights
{
    private const string Bundle = "fightdata/training";
    private const int TrainingFight = 1;

    /// <summary>The tabs are visible only if each has something behind it.</summary>
    [Scene] private SceneObject? _tabRoot;
    [Scene] private Button[] _tabs = [];
    [Scene] private FighterStage? _teacher;
    [Scene] private int _teacherSkin;

    private int _tab;

    protected override long ReturnedId => (Handle as TrainingParcel)?.TrainingId ?? 0;
    protected override TutorialScene Lesson => TutorialScene.TrainingFight;
    protected override string RewardTitle => "TRAINING_REWARD_TITLE";

    public static Answer Open(StateStack s, IOpener from, TrainingParcel parcel) => WayIn.Dialog<LayerMenuTraining>(s, from, "Menus_Training", parcel);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var pool = Handle!.ItemKit!.ObjectPool!;
        Fsm.Push(s =>
        {
            s.Pull();
            _teacher?.Show(pool, _teacherSkin, "think");
            return StateStackResult.Yield;
        });
        MenuStateDelegates.PushStateFigureLoader(Fsm, [_teacherSkin], pool);
    }

    public override void Reset()
    {
        base.Reset();
        _teacher?.Clear();
    }

    protected override IEnumerable<ExtraFightRecord> Read(GetExtraFightListResponse.UserExtraFightListParam[] entries) =>
        from entry in entries
        where entry.ChallengeType == TrainingFight
        let row = GameData.TrainingTable?[entry.ExtraFightId]
        where row != null
        select new LessonRecord(entry, row, Handle!.ItemKit, OnClickedItemThumbnail);

    protected override bool IsShown(ExtraFightRecord fight) => fight is LessonRecord lesson && lesson.TabIndex == _tab;

    protected override void OnRead()
    {
        GameHelper.SetActive(_tabRoot, Records.OfType<LessonRecord>().Select(lesson => lesson.TabIndex).Distinct().Count() > 1);
        SetTab((Records.Find(lesson => lesson.Id == ReturnedId) as LessonRecord)?.TabIndex ?? 0);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (Clicked.Id is not (LayerMenuExtraFightsButtonId.Tab1 or LayerMenuExtraFightsButtonId.Tab2)) return base.StateIdle_(s);
        SoundManager.PlayCommon("select");
        SetTab(Clicked.Id - LayerMenuExtraFightsButtonId.Tab1);
        ShowList();
        return StateStackResult.Yield;
    }

    protected override void PushStateFight(StateStack s, ExtraFightRecord fight) => s.Push(CoFight(s, fight));

    private void SetTab(int tab)
    {
        _tab = tab;
        for (var i = 0; i < _tabs.Length; i++) _tabs[i].Selected = i == tab;
    }

    private IEnumerator CoFight(StateStack s, ExtraFightRecord lesson)
    {
        var answer = MenuStateDelegates.PushStateShowDialog(s, this, "TRAINING_CONFIRM", [lesson.Caption, lesson.Body]);
        yield return null;
        if (answer.Button != DialogButtonId.Button2 || MenuStateDelegates.PushStateSeasonChange(s)) yield break;

        string? position = null;
        yield return AssetBundleManager.CoTake<TextAsset>(Bundle, $"training{lesson.Id}", asset => position = asset?.Text);
        if (position == null)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, "TRAINING_MISSING", [lesson.Caption]);
            yield return null;
            yield break;
        }

        PushStateStart(s, FightType.Training, lesson, PreparedFight.Take(position, gv.Instance?.My?.Name ?? ""));
        yield return null;
    }
}
