namespace Client.Scenes.Menus;

public enum MenuHeaderButtonId { None, GemShop = 100, StaminaRecovery, FightersQuest, Info, Menu, NextQuest }

/// <summary>The bar above menu screens: who the player is, and what there is to spend. It only stores what was tapped.</summary>
public partial class UIMenuHeader : Component
{
    public MenuHeaderButtonId ClickedId { get; set; }
    public bool HasClicked => ClickedId != MenuHeaderButtonId.None;
    public bool Active => Object.Active;
    public bool IsSimple => NotBuilt.Answer(false);
    public int CurrentStamina => StaminaHelper.GetStamina();

    public void Initialize() => NotBuilt.Answer();
    public void Show(bool isSimple) => NotBuilt.Answer();
    public void Hide() => GameHelper.SetActive(this, false);
    public MenuHeaderButtonId GetClickedId() => ClickedId;
    public void ResetClickedId() => ClickedId = MenuHeaderButtonId.None;
    public void UpdateFG() => NotBuilt.Answer();
    public void UpdateNextQuest() { }
    public void SetOverlapIcons() => TutorialManager.Instance.SetOverlapIcons();
    public void SetButtonInteractable(MenuHeaderButtonId id, bool active) { }
}
