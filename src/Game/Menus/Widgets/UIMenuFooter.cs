namespace Client.Scenes.Menus;

public enum MenuFooterButtonId { None, Home = 200, FightReception, Card, MyRoom, Shop }

/// <summary>The five tabs below menu screens. It only stores what was tapped.</summary>
public sealed class UIMenuFooter : Component
{
    private const string Normal = "Normal", Highlighted = "Highlighted", Disabled = "Disabled";
    /// <summary>How far the footer sinks to leave the screen, and how many seconds that takes.</summary>
    private const float Way = 200, Seconds = 0.2f;

    /// <summary>What keeps a tab closed until the player's grade opens it, in the order of the buttons.</summary>
    private static readonly TutorialScene[] Locks = [TutorialScene.Max, TutorialScene.FightTop, TutorialScene.Max, TutorialScene.Max, TutorialScene.MyRoom];

    private static readonly MenuFooterButtonId[] Ids =
        [MenuFooterButtonId.Home, MenuFooterButtonId.FightReception, MenuFooterButtonId.Card, MenuFooterButtonId.Shop, MenuFooterButtonId.MyRoom];

    // In the order of the buttons: home, fight, cards, shop, room.
    [Scene] public UGuiToggleImage[] ToggleImages = [];
    [Scene] public Animator[] Animators = [];
    [Scene] public Button[] Buttons = [];

    public MenuFooterButtonId ClickedId { get; set; }
    public bool HasClicked => ClickedId != MenuFooterButtonId.None;
    public bool Active => Object.Active;

    /// <summary>False for a tab that doesn't exist: nothing changes.</summary>
    public bool SetSelectedButton(ModelMenuBase.HomeTopScene scene)
    {
        var chosen = (scene == ModelMenuBase.HomeTopScene.None ? ToggleImages.Length : (int)scene) - 1;
        if (chosen >= ToggleImages.Length) return false;
        var closed = TutorialConditions.GetClosedScenes();
        for (var i = 0; i < ToggleImages.Length; i++)
        {
            ToggleImages[i].SetToggle(i == chosen);
            var trigger = closed.Contains(Locks[i]) ? Disabled : i == chosen ? Highlighted : Normal;
            Buttons[i].States[Normal] = trigger;
            Animators[i].Trigger(trigger);
        }

        return true;
    }

    /// <summary>Stories belong to home; a scene without a tab selects the room.</summary>
    public bool SetSelectedButton(MenuScenes scene) => SetSelectedButton(ModelHome.MenuScenesToTopScene(scene == MenuScenes.Story ? MenuScenes.Home : scene));

    public void Show(bool isShowMainInfo) => GameHelper.SetActive(this, true);
    public void Hide() => GameHelper.SetActive(this, false);
    public MenuFooterButtonId GetClickedId() => ClickedId;
    public void ResetClickedId() => ClickedId = MenuFooterButtonId.None;
    /// <summary>Acts as if a finger had tapped a tab. Ignores other buttons.</summary>
    public void Tap(Button tab)
    {
        if (Array.IndexOf(Buttons, tab) is >= 0 and var i) OnClickedButton($"{Ids[i]}");
    }

    public void SetOverlapIcons() => TutorialManager.Instance.SetOverlapIcons();
    public void SetButtonInteractable(MenuFooterButtonId id, bool active) { }

    /// <summary>The footer sinks below a screen that has a way back of its own.</summary>
    protected override void OnFrame()
    {
        var (now, goal) = (Transform.AnchoredPosition.Y, HeaderCorner.TabsAreCovered ? -Way : 0);
        if (now == goal) return;
        var step = Way * Clock.Delta / Seconds;
        Transform.AnchoredPosition = new(0, now < goal ? MathF.Min(now + step, goal) : MathF.Max(now - step, goal), 0);
    }

    protected override void OnDestroyed() => (ToggleImages, Animators, Buttons) = ([], [], []);

    /// <summary>The first tap counts until a screen has read it.</summary>
    [SceneCall]
    private void OnClickedButton(string buttonId)
    {
        if (!HasClicked) ClickedId = ModelMenuBase.ConvertStringToEnum<MenuFooterButtonId>(buttonId);
    }
}
