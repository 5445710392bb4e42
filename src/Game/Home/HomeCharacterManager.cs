using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>The characters of the home field, one for each tab. Until they move and talk, their pictures stand there.</summary>
public sealed partial class HomeCharacterManager : Component
{
    /// <summary>In the order of the tabs.</summary>
    [Scene] private SceneObject[] _pictures = [];

    public bool CompletedPlacement => NotBuilt.Answer(true);
    public bool IsTalking => NotBuilt.Answer(false);
    public bool StatusFriendFight => NotBuilt.Answer(false);
    public bool ClickedBalloonButton => NotBuilt.Answer(false);

    public void Initialize(ObjectPool pool) => NotBuilt.Answer();
    public void PushStatePlacementHomeCharacter(StateStack s, HomeTopScene tab) => NotBuilt.Answer();
    public void PushStateChangeTalkCharacter(StateStack s, HomeTopScene tab) => ShowCharacter(tab);
    public void SetStatusFriendFight(bool value) => NotBuilt.Answer();
    public void ShowCharacter(HomeTopScene tab) => GameHelper.SetActive(_pictures.ElementAtOrDefault((int)tab - 1), true);
    public void StartTalk(HomeTopScene tab) => NotBuilt.Answer();
    public void SkipTalk() => NotBuilt.Answer();

    public void HideAllCharacter()
    {
        foreach (var picture in _pictures) GameHelper.SetActive(picture, false);
    }
}
