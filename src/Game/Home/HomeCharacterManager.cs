using static Client.Scenes.Menus.ModelMenuBase;

namespace Client.Scenes.Menus;

/// <summary>The characters of the home field, one for each tab.</summary>
public sealed partial class HomeCharacterManager : Component
{
    public void ShowCharacter(HomeTopScene tab) => NotBuilt.Answer();
    public void HideAllCharacter() => NotBuilt.Answer();
    public void StartTalk(HomeTopScene tab) => NotBuilt.Answer();
    public void SkipTalk() => NotBuilt.Answer();
}
