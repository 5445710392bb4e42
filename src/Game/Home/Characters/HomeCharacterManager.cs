using Server.Common;
using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>
/// The characters of the home field, one for each tab: at home the one that the player chose. Only that of the tab in front is seen, and talks.
/// </summary>
public sealed class HomeCharacterManager : Component
{
    public const long DefaultFightTabSkinId = 630010201, DefaultCardTabSkinId = 630020801, DefaultShopTabSkinId = 630010302;
    /// <summary>The figure that stands in for somebody who is at home already.</summary>
    public const long SubstituteSkinId = 630020201;

    /// <summary>The places in the order of the tabs.</summary>
    [Scene] public HomeCharacter[] HomeCharacters = [];
    [Scene] public TalkManager? TalkManager;

    private ObjectPool? _pool;

    /// <summary>Everybody stands in his place.</summary>
    public bool CompletedPlacement { get; private set; }
    public bool IsTalking => TalkManager?.IsTalking == true;
    public bool StatusFriendFight => TalkManager?.StatusFriendFight == true;
    public bool ClickedBalloonButton => TalkManager?.ClickedBalloonButton == true;

    public void Initialize(ObjectPool pool)
    {
        _pool = pool;
        foreach (var character in HomeCharacters) character.Initialize(pool, TalkManager);
    }

    /// <param name="s">Loads, and places everybody.</param>
    /// <param name="tab">Whose character is shown then.</param>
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

    /// <summary>A tab's character talks with the next frame.</summary>
    public void StartTalk(HomeTopScene tab)
    {
        var character = Of(tab);
        if (character == null) return;
        SkipTalk();
        character.SetStarter();
    }

    /// <summary>A character who talks already only notices the touch.</summary>
    public void Flinch(MenuScenes scene) => Of(ModelHome.MenuScenesToTopScene(scene))?.Flinch();
    public void StartTalk(MenuScenes scene) => StartTalk(ModelHome.MenuScenesToTopScene(scene));

    /// <summary>Silences everybody, also a character who was about to begin.</summary>
    public void SkipTalk()
    {
        TalkManager?.EndTalk();
        foreach (var character in HomeCharacters) character.Speaker?.ClearStarter();
    }

    /// <summary>Leaves only that tab's character, who learns what to say there.</summary>
    public void PushStateChangeTalkCharacter(StateStack s, HomeTopScene tab)
    {
        if (tab == HomeTopScene.None) return;
        HideAllCharacter();
        ShowCharacter(tab);
        TalkManager?.PushStateLoadDataTable(s, tab);
    }

    /// <summary>Tells the characters whether a friend invites to a fight. The first of several is named.</summary>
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

    /// <summary>The characters of the tabs: nobody stands in two places.</summary>
    private static ModelHomeCharacter[] Cast(ModelHomeCharacter own)
    {
        var others = new[] { DefaultFightTabSkinId, DefaultCardTabSkinId, DefaultShopTabSkinId }.Select(id => new ModelHomeCharacter(id));
        return [own, .. others.Select(other => other.IndividualId == own.IndividualId ? new(SubstituteSkinId) : other)];
    }
}
