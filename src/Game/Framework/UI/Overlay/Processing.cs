namespace Plinth.UI;

/// <summary>Why the player has to wait, as the word on the sign puts it.</summary>
public enum ProcessingType
{
    Connecting,
    Loading,
    Matching,
    Waiting,
}

/// <summary>
/// The sign that asks the player to wait. A wait of less than half a second never shows it; once it begins to appear, it appears in full.
/// </summary>
public sealed class Processing : Component
{
    /// <summary>The levels at which it begins to appear, is fully visible, and may disappear again: half a second apart.</summary>
    private const float Hidden = 1, Shown = 2, Top = 3;
    private const float Rise = 2, Fall = 4;

    [Scene] public Group? CanvasGroup;
    [Scene] public SceneObject? Body;
    [Scene] public Image? Wording;
    [Scene] public Sprite[] Words = [];
    private int _sign = -1;

    /// <summary>There is something to wait for.</summary>
    public bool IsActive { get; private set; }
    public float T { get; private set; }
    public ProcessingType ProcessingType { get; private set; }
    public bool HasShown => IsActive && T >= Shown;
    public bool HasHidden => !IsActive && T <= 0;

    public void SetEnabled(bool value) => SetEnabledAs(ProcessingType, value);

    public void SetEnabledAs(ProcessingType type, bool value)
    {
        IsActive = value;
        SetProcessingType(type);
    }

    public void SetProcessingType(ProcessingType type)
    {
        ProcessingType = type;
        if (Wording != null) UIHelper.SetSpriteToImage(Wording, Words.ElementAtOrDefault((int)type));
    }

    public void Reset()
    {
        T = 0;
        SetEnabled(false);
        Move(0);
    }

    protected override void OnFrame() => Move(Director.DeltaTime);

    private void Move(float dt)
    {
        if (T is < Hidden or >= Top) _sign = IsActive ? 1 : -1;
        T = Math.Clamp(_sign > 0 ? T + Rise * dt : MathF.Min(T, Shown) - Fall * dt, 0, Top);
        GameHelper.SetActive(Body, T > 0);
        if (CanvasGroup != null) CanvasGroup.Alpha = T - Hidden;
    }
}
