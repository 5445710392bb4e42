using Server.Common;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>
/// The characters of the home field, one for each tab; at home it is the one that the player chose. Only the current tab's character is visible and talks.
/// </summary>
public sealed class HomeCharacterManager : Component
{
    public const long DefaultFightTabSkinId = 630010201, DefaultCardTabSkinId = 630020801, DefaultShopTabSkinId = 630010302;
    /// <summary>The figure that stands in for a tab's character if that one is already at home.</summary>
    public const long SubstituteSkinId = 630020201;

    /// <summary>The places in the order of the tabs.</summary>
    [Scene] public HomeCharacter[] HomeCharacters = [];
    [Scene] public TalkManager? TalkManager;

    private ObjectPool? _pool;

    /// <summary>All characters are in their places.</summary>
    public bool CompletedPlacement { get; private set; }
    public bool IsTalking => TalkManager?.IsTalking == true;
    public bool StatusFriendFight => TalkManager?.StatusFriendFight == true;
    public bool ClickedBalloonButton => TalkManager?.ClickedBalloonButton == true;

    public void Initialize(ObjectPool pool)
    {
        _pool = pool;
        foreach (var character in HomeCharacters) character.Initialize(pool, TalkManager);
    }

    /// <param name="s">The stack that loads and places all characters.</param>
    /// <param name="tab">The tab whose character is shown afterwards.</param>
    public void PushStatePlacementHomeCharacter(StateStack s, HomeTopScene tab)
    {
        CompletedPlacement = false;
        s.Push(CoPlace(s, tab));
    }

    public void PushStatePlacementHomeCharacter(StateStack s, MenuScenes scene) => PushStatePlacementHomeCharacter(s, ModelHome.MenuScenesToTopScene(scene));

    /// <summary>Shows a tab's character; the others stay as they are.</summary>
    public void ShowCharacter(HomeTopScene tab) => Of(tab)?.ShowCharacter();
    public void ShowCharacter(MenuScenes scene) => ShowCharacter(ModelHome.MenuScenesToTopScene(scene));

    public void HideAllCharacter()
    {
        foreach (var character in HomeCharacters) character.HideCharacter();
    }

    /// <summary>A tab's character starts to talk in the next frame.</summary>
    public void StartTalk(HomeTopScene tab)
    {
        var character = Of(tab);
        if (character == null) return;
        SkipTalk();
        character.SetStarter();
    }

    /// <summary>A character who is already talking only reacts to the touch.</summary>
    public void Flinch(MenuScenes scene) => Of(ModelHome.MenuScenesToTopScene(scene))?.Flinch();
    public void StartTalk(MenuScenes scene) => StartTalk(ModelHome.MenuScenesToTopScene(scene));

    /// <summary>Silences all characters, even one that was about to begin.</summary>
    public void SkipTalk()
    {
        TalkManager?.EndTalk();
        foreach (var character in HomeCharacters) character.Speaker?.ClearStarter();
    }

    /// <summary>Shows only that tab's character, and loads what it says there.</summary>
    public void PushStateChangeTalkCharacter(StateStack s, HomeTopScene tab)
    {
        if (tab == HomeTopScene.None) return;
        HideAllCharacter();
        ShowCharacter(tab);
        TalkManager?.PushStateLoadDataTable(s, tab);
    }

    /// <summary>Sets whether the characters announce a friend's invitation to a fight. Of several friends the first one is named.</summary>
    public void SetStatusFriendFight(bool value)
    {
        if (TalkManager == null) return;
        (TalkManager.StatusFriendFight, TalkManager.FriendName) = (value, LayerHomeTop.Invitation?.Name ?? "");
    }

    protected override void OnCreate()
    {
        foreach (var character in HomeCharacters) GameHelper.SetActive(character, false);
    }

    protected override void OnFrame() => TalkManager?.UpdateTalk();

    protected override void OnDestroyed() => TalkManager?.Clear();

    private HomeCharacter? Of(HomeTopScene tab) => HomeCharacters.ElementAtOrDefault((int)tab - 1);

    private IEnumerator CoPlace(StateStack s, HomeTopScene tab)
    {
        var models = Cast(new(gv.Instance?.My?.HomeSkinId ?? 0));
        MenuStateDelegates.PushStateFigureLoader(s, models.Select(model => model.CharacterSkinId).Where(skin => skin > 0), _pool!);
        yield return null;
        TalkManager?.Clear();
        foreach (var (character, model) in HomeCharacters.Zip(models)) character.PlaceCharacter(model);
        ShowCharacter(tab);
        yield return null;
        CompletedPlacement = true;
    }

    /// <summary>The characters of the tabs: none of them stands in two places.</summary>
    private static ModelHomeCharacter[] Cast(ModelHomeCharacter own)
    {
        var others = new[] { DefaultFightTabSkinId, DefaultCardTabSkinId, DefaultShopTabSkinId }.Select(id => new ModelHomeCharacter(id));
        return [own, .. others.Select(other => other.IndividualId == own.IndividualId ? new(SubstituteSkinId) : other)];
    }
}
