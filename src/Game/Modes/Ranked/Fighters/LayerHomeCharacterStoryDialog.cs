using Client.DataModel.Tables;
using Client.Scenes.Adventure;
using Client.Scenes.Parcels;
using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

public enum LayerHomeCharacterStoryDialogButtonId { None, SelectStroy, Close }

/// <summary>The stories that a fighter tells players who know them well enough. A story leads back here.</summary>
public sealed class LayerHomeCharacterStoryDialog : LayerMenuButtonsDialog<LayerHomeCharacterStoryDialogButtonId>
{
    [Scene] private CircularViewerMenu? _characterStoryScrollView;
    [Scene] private Atlas? _characterFightAtlas;
    [Scene] private Label? _characterBondsLevel;

    public long SelectedCharacterId { get; private set; }
    public int SelectedBondsLevel { get; private set; }

    public static Answer Open(StateStack s, IOpener from, long characterId, int bondsLevel) =>
        WayIn.Dialog<LayerHomeCharacterStoryDialog>(
            s, from, "Home_CharacterStoryDialog", characterId, bondsLevel, ((ModelHome)from.Opener.Model!).ObjectPool, from.Opener.Model.GetItemKit());

    /// <param name="argv">Answer, camera, the character, and the level of bonds with them.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (SelectedCharacterId, SelectedBondsLevel) = (argv.SafeGetElementAt(2) as long? ?? 0, argv.SafeGetElementAt(3) as int? ?? 0);
        CloseId = DialogButtonId.Button1;
        Open(StateCharacterStoryDialog_);
        Fsm.Push(StateInit_);
    }

    public override void OnTickFrame()
    {
        base.OnTickFrame();
        _characterStoryScrollView!.Tick();
    }

    public override void DoInput()
    {
        if (_characterStoryScrollView!.IsSelected) Clicked.Take(LayerHomeCharacterStoryDialogButtonId.SelectStroy, Interactable);
        base.DoInput();
    }

    private StateStackResult StateCharacterStoryDialog_(StateStack s)
    {
        TitleLabel?.Text = GameData.GetLocalizedText("FIGHTERS_STORIES", GameData.CharacterIdToCharacterName(SelectedCharacterId));
        _characterBondsLevel?.Text = GameData.GetLocalizedText("FIGHTERS_BONDS_LEVEL", SelectedBondsLevel);
        _characterStoryScrollView!.SetRecords([.. GetCharacterStoryDataRecord().Select(CreateCharacterStoryDialogRecord)]);
        s.Pull();
        return StateStackResult.Yield;
    }

    private IEnumerable<CharacterStoryDataRecord> GetCharacterStoryDataRecord() =>
        (GameData.CharacterStoryDataTable?.Records ?? []).Where(story => story.CharacterId == SelectedCharacterId).OrderBy(story => story.BondsLevel);

    private CharacterStoryDialogRecord CreateCharacterStoryDialogRecord(CharacterStoryDataRecord story) => new(
        story.Id, GameData.CharacterIdToClanId(story.CharacterId), SelectedBondsLevel < story.BondsLevel,
        GameData.GetLocalizedText("HOME_CHARACTERFIGHT_OPEN_BONDS_STORY_CONDITION", story.BondsLevel),
        _characterFightAtlas?.Get(GameData.CharacterStoryEpisodeNumberAssetName(story.BondsLevel)))
    { PrefabKey = nameof(UICharacterStoryDialogEntity) };

    protected override StateStackResult StateIdle_(StateStack s)
    {
        switch (Clicked.Id)
        {
            case LayerHomeCharacterStoryDialogButtonId.Close:
                SoundManager.PlayCommon("cancel");
                Close(s);
                break;
            case LayerHomeCharacterStoryDialogButtonId.SelectStroy
                when _characterStoryScrollView!.GetRecordAt(_characterStoryScrollView.SelectedIndex) is CharacterStoryDialogRecord { IsLock: false } story:
                SoundManager.PlayCommon("select");
                PushStatePlayCharacterStory_(s, story);
                break;
        }

        return StateStackResult.Yield;
    }

    private static void PushStatePlayCharacterStory_(StateStack s, CharacterStoryDialogRecord story)
    {
        if (!MenuStateDelegates.IsBuilt(MenuScenes.Adventure)) return;
        var data = new AdventureKizunaData((int)story.CharacterStoryId, 0, new(new CharacterFightParcel(story.ClanId, isStory: true)), 0, false);
        MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Adventure, new(data), TransitionCheck.AssetBundle, showUnitLoading: false);
    }
}

/// <summary>One of a fighter's stories, and the level of bonds that opens it.</summary>
public sealed class CharacterStoryDialogRecord(long id, long clanId, bool isLock, string lockCondition, Sprite? storyNumberSprite) : CircularRecordMenu
{
    public long CharacterStoryId { get; } = id;
    public long ClanId { get; } = clanId;
    public bool IsLock { get; } = isLock;
    public string LockCondition { get; } = lockCondition;
    public Sprite? StoryNumberSprite { get; } = storyNumberSprite;
}

public sealed class UICharacterStoryDialogEntity : CircularEntityMenu
{
    [Scene] private Image? _episodeCountImage;
    [Scene] private Label? _titleLabel, _lockLabel;
    [Scene] private SceneObject? _lockRoot;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not CharacterStoryDialogRecord story) return;
        _episodeCountImage?.Sprite = story.StoryNumberSprite;
        _titleLabel?.Text = story.IsLock ? "" : GameData.GetLocalizedText($"CHARACTER_STORY_NAME_{story.CharacterStoryId}");
        _lockLabel?.Text = story.IsLock ? story.LockCondition : "";
        GameHelper.SetActive(_lockRoot, story.IsLock);
    }
}
