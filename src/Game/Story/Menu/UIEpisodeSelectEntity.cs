using Plinth.AssetBundles;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.Story;

/// <summary>An episode in the list: a letter with its stamp.</summary>
public sealed class UIEpisodeSelectEntity : CircularEntityMenu
{
    /// <summary>The picture of episodes whose own one is missing: without any, players wouldn't find the way on.</summary>
    private const string AnyBundle = "story/ep000000", AnyPicture = "ep000000";

    [Scene] private SceneObject? _body, _disableRoot, _newIcon, _getIcon;
    [Scene] private Image? _frameImage;
    [Scene] private Sprite[] _frameSprites = [];
    [Scene] private Label? _disableLabel, _rideNo, _itemCountLabel, _caption, _synopsis, _useStaminaLabel;
    [Scene] private RawImage? _episodeImage;
    [Scene] private UIItemThumbnail? _itemThumbnail;
    [Scene] private UGuiToggleImage[] _missonStars = [];
    /// <summary>The paper that unfolds; only a new letter has it.</summary>
    [Scene] private ClipPlayer? _letter;
    private readonly StateStack _localSm = new();

    public EpisodeSelectRecord? GetRecord() => Record as EpisodeSelectRecord;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        Fill(GetRecord());
        _localSm.Init();
        if (GetRecord() is { } episode) _localSm.Push(CoStateLoadPicture($"ep{episode.Series:D2}{episode.Chapter:D2}{episode.Episode:D2}"));
    }

    /// <summary>Sets up an entry outside a list, with its place and its record. Such entries bring their own pictures.</summary>
    public void SetupForTutorial(object?[] argv)
    {
        base.Setup([argv.ElementAtOrDefault(0), argv.ElementAtOrDefault(1), Transform.Parent]);
        Fill(GetRecord());
        GameHelper.SetActive(_body, true);
    }

    /// <summary>The player's grade may have opened the episode.</summary>
    public void UpdateReleasedState()
    {
        var episode = GetRecord();
        var closed = episode?.IsClose == true;
        GameHelper.SetActive(_disableRoot, closed);
        if (closed) _disableLabel?.Text = string.Format(GameData.GetLocalizedText("STORY_EPISODE_CLOSE"), episode!.OpenFG);
    }

    /// <summary>The letter unfolds as if it had just arrived.</summary>
    public void Arrive()
    {
        if (_letter?.Play("LetterArrives") == true) SoundManager.Play("story", "fold");
    }

    public override void Tick() => _localSm.Tick();

    public override void Reset()
    {
        base.Reset();
        _episodeImage?.Texture = null;
        _itemThumbnail?.Reset();
        GameHelper.SetActive(_body, false);
        _localSm.Init();
    }

    protected override void OnDestroyed() => Reset();

    private void Fill(EpisodeSelectRecord? episode)
    {
        GameHelper.SetActive(_body, false);
        if (episode == null) return;
        _rideNo?.Text = string.Format(GameData.GetLocalizedText("STORY_EPISODE_RIDE"), episode.Ride);
        _caption?.Text = episode.CaptionText;
        // One sentence arouses curiosity, all of them would give the story away.
        _synopsis?.Text = GameData.GetEpisodeSynopsis(episode.StoryId, 0) is var synopsis && synopsis.IndexOf(". ", StringComparison.Ordinal) is > 0 and var end
            ? synopsis[..(end + 1)]
            : synopsis;
        GameHelper.SetActive(_newIcon, episode.IsNew);
        UpdateReleasedState();
        _itemThumbnail?.Setup(episode.ObjectId, episode.ItemKit, episode.ItemIconCallback == null ? null : () => episode.ItemIconCallback(episode.ObjectId));
        _itemCountLabel?.Text = $"+{episode.ItemCount:N0}";
        GameHelper.SetActive(_getIcon, episode.IsClear);
        GameHelper.SetActive(_frameImage, episode.HasBattle);
        if (!episode.HasBattle) return;
        _useStaminaLabel?.Text = $"{episode.UseStamina}";
        foreach (var (star, done) in _missonStars.Zip(episode.ClearMissions)) star.SetToggle(done);
        if (_frameSprites.Length > 0 && episode.Difficulity > 0)
            _frameImage?.OverrideSprite = _frameSprites[Math.Min(episode.Difficulity, _frameSprites.Length) - 1];
    }

    private IEnumerator CoStateLoadPicture(string name)
    {
        foreach (var (bundle, picture) in new[] { ("story/" + name, name), (AnyBundle, AnyPicture) })
        {
            if (!AssetBundleManager.ContainsInCatalog(bundle)) continue;
            yield return AssetBundleManager.CoTake<Texture>(bundle, picture, texture => _episodeImage?.Texture = texture);
            if (_episodeImage?.Texture != null) break;
        }

        GameHelper.SetActive(_body, true);
    }
}
