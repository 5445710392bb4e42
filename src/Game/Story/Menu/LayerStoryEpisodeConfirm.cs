using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.Story;

/// <summary>Sums up the episode that is about to begin: the opponent, the rewards and the cost.</summary>
public sealed class LayerStoryEpisodeConfirm : LayerMenuDialogBase
{
    private const DialogButtonId Reward = (DialogButtonId)9;

    [Scene] private Label? _episodeTitleLabel, _episodeRideLabel, _fighterName, _useStaminaLabel;
    [Scene] private Image[] _difficulityTags = [];
    [Scene] private Sprite[] _difficulityTagSprites = [];
    [Scene] private UGuiToggleImage[] _missionStars = [];
    [Scene] private Label[] _missionLabels = [], _missionItemCounts = [], _fightRuleLabels = [];
    [Scene] private UIItemThumbnail[] _missionItemIcons = [];
    [Scene] private Image[] _missionGetIcons = [];
    [Scene] private Transform? _fighterRoot;
    /// <summary>The reward that falls out of the episode's letter after it has been read.</summary>
    [Scene] private UIItemThumbnail? _letterThing;
    [Scene] private Label? _letterCount;
    [Scene] private Image? _letterGot;

    private SceneObject? _fighterObject;
    private LoadAssetOperation? _fighter;

    public long ClickedItemObjectId { get; set; }
    public ModelStory? Model { get; set; }

    public static Answer Open(StateStack s, IOpener from, EpisodeRecord episode) =>
        WayIn.Dialog<LayerStoryEpisodeConfirm>(s, from, "Story_EpisodeConfirm", episode, from.Opener.Model);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        if (argv is not [_, _, EpisodeRecord episode, ModelStory model]) return;
        Model = model;
        CloseId = DialogButtonId.Button4;
        _episodeTitleLabel?.Text = episode.TitleText;
        _episodeRideLabel?.Text = string.Format(GameData.GetLocalizedText("STORY_EPISODE_RIDE"), episode.Ride);
        foreach (var tag in _difficulityTags)
            tag.OverrideSprite = _difficulityTagSprites.ElementAtOrDefault(Math.Min(episode.Difficulity, _difficulityTagSprites.Length) - 1);
        for (var i = 0; i < _missionStars.Length; i++) ShowMission(i, episode);
        _letterThing?.Setup(episode.ObjectId, model.GetItemKit(), () => OnClickedItemIconButton(episode.ObjectId));
        _letterCount?.Text = $"+{episode.ItemCount:N0}";
        GameHelper.SetActive(_letterGot, episode.IsClear);
        _fighterName?.Text = GameData.CharacterIdToCharacterName(episode.EmCharId);
        var rules = episode.GetRuleTextList();
        for (var i = 0; i < _fightRuleLabels.Length; i++)
        {
            GameHelper.SetActive(_fightRuleLabels[i], i < rules.Length);
            if (i < rules.Length) _fightRuleLabels[i].Text = rules[i];
        }

        _useStaminaLabel?.Text = $"{episode.UseStamina}";
        Open();
        Fsm.Push(CoStateLoadFighter_(GameData.CharacterIdToFightSkinId(episode.EmCharId)));
    }

    public override void Reset()
    {
        base.Reset();
        World.Destroy(_fighterObject);
        if (_fighter != null) AssetBundleManager.ReleaseOperation(_fighter);
        (_fighterObject, _fighter) = (null, null);
        foreach (var icon in _missionItemIcons) icon.Reset();
        _letterThing?.Reset();
        Model = null;
    }

    public void OnClickedItemIconButton(long objectId)
    {
        if (Interactable && ClickedId == DialogButtonId.None) (ClickedId, ClickedItemObjectId) = (Reward, objectId);
    }

    protected override StateStackResult StateIdle_(StateStack s)
    {
        if (ClickedId != Reward) return base.StateIdle_(s);
        SoundManager.PlayCommon("decide_small");
        s.Push(CoShowReward(s));
        return StateStackResult.Yield;
    }

    /// <summary>Shows a reward. The dialog still waits for its answer afterwards.</summary>
    private IEnumerator CoShowReward(StateStack s)
    {
        MenuStateDelegates.PushStateItemDetailCommonDisplay(s, this, ClickedItemObjectId, isBlackFrame: true);
        yield return null;
        Result?.ResetResult();
    }

    private void ShowMission(int i, EpisodeRecord episode)
    {
        var (done, mission) = (episode.ClearMissions[i], episode.GetMissionRecord(i));
        _missionStars[i].SetToggle(done);
        GameHelper.SetActive(_missionGetIcons[i], done);
        _missionLabels[i].Text = GameData.GetStoryMissionCondition(episode.LocalRecord?.StoryMissionId[i] ?? 0);
        if (mission == null) return;
        _missionItemIcons[i].Setup(mission.Type, mission.ItemId, Model!.GetItemKit(), () => OnClickedItemIconButton(mission.ItemId));
        _missionItemCounts[i].Text = $"{mission.Count:N0}";
    }

    /// <summary>A bust if there is one, otherwise the living figure. Without either the place stays empty.</summary>
    private IEnumerator CoStateLoadFighter_(long skin)
    {
        var bust = GameData.FightSkinIdToSkinBuAssetBundleName(skin);
        _fighter = AssetBundleManager.ContainsInCatalog(bust)
            ? AssetBundleManager.LoadAssetAsync<SceneObject>(bust, GameData.FightSkinIdToSkinBuAssetName(skin))
            : AssetBundleManager.LoadAssetAsync<SceneObject>(GameData.FightSkinIdToPuppet2DAssetBundleName(skin), "z2e");
        while (_fighter is { IsDone: false, HasError: false }) yield return null;
        var template = _fighter?.IsDone == true ? _fighter.GetAsset<SceneObject>() : null;
        if (template == null || _fighterRoot == null) yield break;
        _fighterObject = World.Copy(template, _fighterRoot);
        _fighterObject.Active = true;
    }
}
