using System.Globalization;
using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Menus;

namespace Client.Scenes.DebugMenu;

/// <summary>Plays any story of the tables, without menus, server and deck, and comes back here.</summary>
public sealed class LayerAdventure : SceneLayer<ModelDebugMenu>
{
    public enum ButtonId { None, Exit, ModeSwitch, Play, ChangedSeries, ChangedChapter, ChangedEpisode, ChangeOtherMode, ChangeOtherChapter }

    private const string ToOthers = "その他モードへ", ToMain = "通常モードへ";

    /// <summary>For each kind: its stories with their group, and the data that plays one.</summary>
    private static readonly (AdventureMode Mode, Func<IEnumerable<(long Group, long Id)>> Stories, Func<long, long, IAdventureData> Data)[] Others =
    [
        (AdventureMode.Kizuna, () => (GameData.CharacterStoryDataTable?.Records ?? []).Select(story => (story.CharacterId, story.Id)),
            (_, id) => new AdventureKizunaData((int)id, 0, null, 0, true)),
        (AdventureMode.Season, () => (GameData.SeasonEventStoryTable?.Records ?? []).Select(story => (story.StoryGroupId, story.Id)),
            (group, id) => new AdventureSeasonData(id, group, false, null, 0, true)),
        (AdventureMode.Clan, () => (GameData.ClanEventStoryTable?.Records ?? []).Select(story => ((long)story.GroupId, story.Id)),
            (group, id) => new AdventureClanData(id, group, false, null, 0, true)),
        (AdventureMode.Elemental, () => (GameData.ElementalEventStoryTable?.Records ?? []).Select(story => (story.StoryGroupId, story.Id)),
            (group, id) => new AdventureElementalEventData(id, group, false, null, 0, true)),
    ];

    [Scene] private Label? _buttonSwitchLabel;
    [Scene] private SceneObject? _storyRoot, _otherRoot;
    [Scene] private Dropdown? _seriesDropdown, _chapterDropdown, _episodeDropdown, _otherModeDropdown, _otherChapterDropdown, _otherEpDropdown;
    [Scene] private Toggle? _phaseToggle, _isMovieToggle;

    private bool _isMainMode = true;
    private ButtonId _clicked;

    private int SelectedSeriesId => (int)Number(_seriesDropdown);
    private int SelectedChapterId => (int)Number(_chapterDropdown);
    private int SelectedEpisodeId => (int)Number(_episodeDropdown);
    private string SelectedOtherMode => Text(_otherModeDropdown);
    private long SelectedOtherChapterId => Number(_otherChapterDropdown);
    private long SelectedOtherEp => Number(_otherEpDropdown);

    private static List<MainStoryDataRecord> Episodes => GameData.MainStoryDataTable?.Records ?? [];
    private MainStoryDataRecord? Chosen =>
        Episodes.Find(story => (story.Series, story.Chapter, story.Episode) == (SelectedSeriesId, SelectedChapterId, SelectedEpisodeId));
    private (AdventureMode Mode, Func<IEnumerable<(long Group, long Id)>> Stories, Func<long, long, IAdventureData> Data) Other =>
        Others.First(kind => $"{kind.Mode}" == SelectedOtherMode);

    public override void Reset()
    {
        base.Reset();
        SetModel(null);
        Fsm.Init(SqStateIdle_);
        Fsm.Push(SqStateInit_);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _clicked = ButtonId.None;
    }

    /// <summary>Lists report a change even when code fills them: of several, the topmost list in the window counts.</summary>
    [SceneCall]
    private void OnButtonClicked(string name)
    {
        var id = Enum.Parse<ButtonId>(name);
        if (_clicked == ButtonId.None || _clicked >= ButtonId.ChangedSeries && id < _clicked) _clicked = id;
    }

    private static void Fill(Dropdown? list, IEnumerable<object> options)
    {
        if (list == null) return;
        list.Options = [.. options.Distinct().Select(option => $"{option}")];
        list.Value = 0;
    }

    private static string Text(Dropdown? list) => list?.Options.ElementAtOrDefault(list.Value) ?? "";
    private static long Number(Dropdown? list) => long.TryParse(Text(list), CultureInfo.InvariantCulture, out var number) ? number : 0;

    private StateStackResult SqStateInit_(StateStack s)
    {
        _isMainMode = true;
        SetRoot();
        Fill(_seriesDropdown, Episodes.Select(story => (object)story.Series));
        SetStoryChapter();
        Fill(_otherModeDropdown, Others.Select(kind => (object)kind.Mode));
        SetOtherChapter();
        s.Pull();
        return StateStackResult.Continue;
    }

    private StateStackResult SqStateIdle_(StateStack s)
    {
        switch (_clicked)
        {
            case ButtonId.Exit: PullLayer(); break;
            case ButtonId.ModeSwitch:
                _isMainMode = !_isMainMode;
                SetRoot();
                break;
            case ButtonId.Play when _isMainMode: PlayEpisode(s); break;
            case ButtonId.Play:
                MenuStateDelegates.PushStateMenuScenesTransition(
                    s, MenuScenes.Adventure, new(Other.Data(SelectedOtherChapterId, SelectedOtherEp)), TransitionCheck.AssetBundle, showUnitLoading: false);
                break;
            case ButtonId.ChangedSeries: SetStoryChapter(); break;
            case ButtonId.ChangedChapter: SetStoryEpisode(); break;
            case ButtonId.ChangedEpisode: SetStoryParts(); break;
            case ButtonId.ChangeOtherMode: SetOtherChapter(); break;
            case ButtonId.ChangeOtherChapter: SetOtherEp(); break;
        }

        return StateStackResult.Yield;
    }

    private void PlayEpisode(StateStack s)
    {
        var story = new MainStoryData
        {
            Series = SelectedSeriesId,
            Chapter = SelectedChapterId,
            Episode = SelectedEpisodeId,
            IsMovie = _isMovieToggle?.Value == true ? 1 : 0,
            IsDebugMenu = true,
        };
        if (_phaseToggle?.Value == true) story.ForwardProgress();
        ModelAdventure.SetStoryData(story);
        SharedStateDelegates.PushStateTransition(s, "Adventure", 0.1f, 0, null, null, true);
    }

    private void SetRoot()
    {
        GameHelper.SetActive(_storyRoot, _isMainMode);
        GameHelper.SetActive(_otherRoot, !_isMainMode);
        _buttonSwitchLabel?.Text = GameData.GetFixedText(_isMainMode ? ToOthers : ToMain);
    }

    private void SetStoryChapter()
    {
        Fill(_chapterDropdown, Episodes.Where(story => story.Series == SelectedSeriesId).Select(story => (object)story.Chapter));
        SetStoryEpisode();
    }

    private void SetStoryEpisode()
    {
        Fill(_episodeDropdown, Episodes.Where(story => story.Chapter == SelectedChapterId).Select(story => (object)story.Episode));
        SetStoryParts();
    }

    /// <summary>Offers the part after the fight, and the variant with films, if they exist.</summary>
    private void SetStoryParts()
    {
        Show(_phaseToggle, Chosen?.SquareType == 1);
        Show(_isMovieToggle, Chosen?.MovieName.FirstOrDefault() is not (null or ""));
    }

    private static void Show(Toggle? toggle, bool shown)
    {
        toggle?.Value = false;
        GameHelper.SetActive(toggle, shown);
    }

    private void SetOtherChapter()
    {
        Fill(_otherChapterDropdown, Other.Stories().Select(story => (object)story.Group));
        SetOtherEp();
    }

    private void SetOtherEp() =>
        Fill(_otherEpDropdown, Other.Stories().Where(story => story.Group == SelectedOtherChapterId).Select(story => (object)story.Id));
}
