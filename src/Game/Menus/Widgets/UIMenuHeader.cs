using Server.Common;

namespace Client.Scenes.Menus;

public enum MenuHeaderButtonId { None, GemShop = 100, StaminaRecovery, FightersQuest, Info, Menu, NextQuest }

/// <summary>The bar above menu screens: who the player is, what there is to do and to spend. It only stores what was tapped.</summary>
public sealed partial class UIMenuHeader : Component
{
    [Scene] public SceneObject? FrameBgObject, GemBuyButtonObject;
    [Scene] public Button? StaminaButton, FightersQuestButton;
    /// <summary>The pictures of stamina, gems and coins.</summary>
    [Scene] private Transform[] _counters = [];

    private PrizeFlight? _prizes;

    public StateStack Fsm { get; } = new();
    public MenuHeaderButtonId ClickedId { get; set; }
    public bool HasClicked => ClickedId != MenuHeaderButtonId.None;
    public bool Active => Object.Active;
    /// <summary>Whether a dialog covers the header.</summary>
    public bool IsCovered { get; set; }
    /// <summary>The header has no background: some screens bring their own.</summary>
    public bool IsSimple => FrameBgObject?.Active != true;

    /// <summary>Until a player is known the header shows its template's texts.</summary>
    public void Initialize()
    {
        if (gv.Instance?.My == null) return;
        UpdateFG();
        if (BatteryCanvasTrans != null)
        {
            BatteryCanvasTrans.AnchorMin = BatteryCanvasTrans.AnchorMax = BatteryCanvasTrans.Pivot = Vector2.One;
            BatteryCanvasTrans.AnchoredPosition = Vector3.Zero;
        }

        Fsm.Init();
        Fsm.Push(CoUpdateUI_());
    }

    public void Show(bool isSimple)
    {
        GameHelper.SetActive(this, true);
        GameHelper.SetActive(FrameBgObject, !isSimple);
    }

    public void Hide() => GameHelper.SetActive(this, false);
    public MenuHeaderButtonId GetClickedId() => ClickedId;
    public void ResetClickedId() => ClickedId = MenuHeaderButtonId.None;
    public void UpdateNextQuest() { }
    public void SetOverlapIcons() => TutorialManager.Instance.SetOverlapIcons();
    public void SetButtonInteractable(MenuHeaderButtonId id, bool active) { }

    /// <summary>The numbers are updated whichever screen is on top: stamina recovers, and the clock runs.</summary>
    protected override void OnFrame()
    {
        Fsm.Tick();
        var isSeen = !TransitionController.IsCovered && !(SystemUI.LoadingCanvas?.Alpha > 0);
        if (isSeen && gv.Instance?.My != null) (_prizes ??= new(this, _counters)).Tick(Purse, IsCovered);
    }

    protected override void OnDestroyed()
    {
        ResourceHelper.ReleaseUGuiText(GradeNumber);
        Fsm.Term();
    }

    /// <summary>The first tap counts until a screen has read it.</summary>
    [SceneCall]
    private void OnClickedButton(string buttonId)
    {
        if (!HasClicked) ClickedId = ModelMenuBase.ConvertStringToEnum<MenuHeaderButtonId>(buttonId);
    }
}
