namespace Client.Scenes.Menus;

public enum MenuFooterButtonId { None, Home = 200, FightReception, Card, MyRoom, Shop }

/// <summary>The five tabs below menu screens. It only stores what was tapped.</summary>
public partial class UIMenuFooter : Component
{
    public MenuFooterButtonId ClickedId { get; set; }
    public bool HasClicked => ClickedId != MenuFooterButtonId.None;
    public bool Active => Object.Active;

    /// <summary>True when another tab is chosen now.</summary>
    public bool SetSelectedButton(ModelMenuBase.HomeTopScene scene) => NotBuilt.Answer(false);
    public bool SetSelectedButton(MenuScenes scene) => NotBuilt.Answer(false);
    public void Show(bool isShowMainInfo) => NotBuilt.Answer();
    public void Hide() => GameHelper.SetActive(this, false);
    public MenuFooterButtonId GetClickedId() => ClickedId;
    public void ResetClickedId() => ClickedId = MenuFooterButtonId.None;
    public void SetOverlapIcons() => TutorialManager.Instance.SetOverlapIcons();
    public void SetButtonInteractable(MenuFooterButtonId id, bool active) { }
}
