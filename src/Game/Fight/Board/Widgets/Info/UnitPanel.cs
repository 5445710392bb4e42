using Plinth.Media.Middleware;

namespace Client.Scenes.Fight;

/// <summary>A card's details, sliding in from the left. <typeparamref name="T"/> is what the caller requests: a unit, or one ability.</summary>
public abstract class UnitPanel<T> : FightWidget where T : class
{
    private const float Delay = 0.1f, Pace = 8, Away = -640;
    /// <summary>Sizes of the letters: long texts get smaller ones.</summary>
    private const float Large = 24, Small = 20, Below = 6;

    /// <summary>What the signs and words of the card mean.</summary>
    private string[] _notes = [];

    [Scene] public Group? CanvasGroup;
    [Scene] public Transform? Base;
    [Scene] public Label? NameLabel;
    [Scene] public RawImage? UnitBanner;
    [Scene] public Image? GradeIcon, TriggerOrSentinelIcon, ClanBase, NationBase, NationIcon;
    [Scene] public Label? SpecialLabel, PowerLabel, ClanLabel, RaceLabel, AbilityLabel, KeywordLabel;
    [Scene] public ScrollArea? AbilityRect, KeywordRect;
    [Scene] public SceneObject? Keyword, Help;

    /// <summary>What is shown now, and what is requested.</summary>
    protected T? Current { get; private set; }
    protected T? Request { get; private set; }
    protected abstract UnitContext? UnitOf(T? item);

    public UnitContext? CurrentUnit => UnitOf(Current);
    public UnitContext? RequestUnit => UnitOf(Request);

    protected override StateStackDelegate First => SqStateIdle;

    public override void OnEnter()
    {
        Fsm.Init(SqStateIdle);
        Fsm.Push(CoInit());
    }

    protected void Ask(T? item)
    {
        Request = item;
        GameHelper.SetActive(Keyword, false);
    }

    protected abstract void Apply();
    protected virtual void Place() { }

    [SceneCall]
    private void OnMenuButtonClicked(int value)
    {
        if (Context != null) Model?.OnMenuButtonClicked((MenuButtonId)value);
    }

    [SceneCall]
    public virtual void OnShowKeywordClicked()
    {
        if (CurrentUnit == null) return;
        var text = string.Join("\n\n", _notes);
        GameHelper.SetActive(Keyword, text != "");
        if (text == "") return;
        SoundManager.PlayCommon("pop_up");
        Fill(KeywordLabel, KeywordRect, text);
    }

    [SceneCall]
    public virtual void OnHideKeywordClicked()
    {
        SoundManager.PlayCommon("cancel");
        GameHelper.SetActive(Keyword, false);
    }

    protected override void Follow(float dt)
    {
        if (Base != null && CanvasGroup != null) Base.AnchoredPosition = Base.AnchoredPosition with { X = float.Lerp(Away, 0, CanvasGroup.Alpha) };
        base.Follow(dt);
    }

    /// <summary>What every panel says about a card.</summary>
    protected void Describe(UnitContext unit, string name, string ability)
    {
        if (NameLabel != null) NameLabel.Text = name;
        if (UnitBanner != null) UnitBanner.Texture = Model!.GetCardTextureWithUnit(unit);
        Show(GradeIcon, GameData.GetGradeIconName(unit.Grade));
        var skill = SkillOf(unit);
        Say(SpecialLabel, skill == null ? "" : GameData.GetLocalizedText(skill));
        Show(TriggerOrSentinelIcon, unit.TriggerId != 0 ? GameData.GetTriggerIconAssetName(unit.TriggerId) : GameData.GetSentinelIconAssetName());
        GameHelper.SetActive(TriggerOrSentinelIcon, SignOf(unit) != null);
        Say(PowerLabel, $"{unit.Power}");
        if (ClanBase != null) ClanBase.Color = GameData.ClanIdToNationColor(unit.Clan);
        Say(ClanLabel, GameData.ClanIdToClanName(unit.Clan));
        Say(RaceLabel, GameData.RaceIdToRaceName(unit.Race));
        Show(NationBase, GameData.NationIdToNationBaseAssetName(unit.Nation));
        Show(NationIcon, GameData.NationIdToNationIconAssetName(unit.Nation));
        _notes = [.. NotesOf(unit, skill)];
        Tell(ability);
    }

    /// <summary>A card's rules, and below them what their words mean, as far as that can be read without scrolling. "?" shows the rest.</summary>
    protected void Tell(string rules)
    {
        if (AbilityLabel == null || AbilityRect == null) return;
        Write(_notes.Length);
        for (AbilityLabel.Size = Large; AbilityLabel.Size > Small && !Fits(); AbilityLabel.Size--) { }
        var told = _notes.Length;
        while (told > 0 && !Fits()) Write(--told);
        Fill(AbilityLabel, AbilityRect, AbilityLabel.Text);
        // Nothing is left to open if all notes are shown already.
        GameHelper.SetActive(Help, told < _notes.Length);

        void Write(int count) =>
            AbilityLabel.Text = string.Join('\n', _notes.Take(count).Select(GameData.Note).Prepend(rules.TrimEnd()).Where(line => line != ""));
        bool Fits() => AbilityLabel.PreferredSize.Y + Below <= AbilityRect.Transform.Size.Y;
    }

    /// <summary>A text in a scroll area, from its top.</summary>
    protected static void Fill(Label? label, ScrollArea? area, string text)
    {
        if (label == null) return;
        label.Text = text.TrimEnd();
        if (area?.Content == null) return;
        label.Transform.Resize(label.Transform.Size.X, label.PreferredSize.Y);
        area.Content.Resize(area.Content.Size.X, label.PreferredSize.Y + Below);
        area.Position = Vector2.One;
    }

    /// <summary>The text that names what all units of its grade can do.</summary>
    private static string? SkillOf(UnitContext unit) =>
        unit.HasBoostSkill ? "FIGHT-SKILL-BOOST" : unit.HasInterceptSkill ? "FIGHT-SKILL-INTERCEPT" : unit.HasTwinDriveSkill ? "FIGHT-SKILL-TWIN_DRIVE" : null;

    /// <summary>The text that names the sign beside the name.</summary>
    private static string? SignOf(UnitContext unit) => unit.TriggerId != 0 ? $"FIGHT-TRIGGER_{unit.TriggerId}" : unit.IsSentinel ? "FIGHT-SENTINEL" : null;

    private static IEnumerable<string> NotesOf(UnitContext unit, string? skill)
    {
        string[] words = [.. GameData.ExplainKeywords(unit.AbilityIds)];
        if (skill != null && !Array.Exists(words, word => word.Contains(GameData.GetLocalizedText(skill), StringComparison.Ordinal)))
            yield return GameData.GetLocalizedText(skill + "_NOTE");
        if (SignOf(unit) is { } sign) yield return GameData.GetLocalizedText(sign + "_NOTE");
        foreach (var word in words) yield return word;
    }

    private static void Show(Image? image, string sprite)
    {
        if (image != null) image.Sprite = GameData.GetSpriteFromAtlas(sprite);
    }

    private StateStackResult SqStateIdle(StateStack s)
    {
        if (Current == Request) return StateStackResult.Yield;
        s.Push(Request != null ? CoShow(Request) : CoHide());
        Apply();
        return StateStackResult.Yield;
    }

    private IEnumerator CoInit()
    {
        yield return null;
        GameHelper.SetActive(Base, false);
        if (CanvasGroup != null) CanvasGroup.Alpha = 0;
    }

    private IEnumerator CoShow(T item)
    {
        Place();
        for (var t = 0f; Current == null && t < Delay; t += Dt)
        {
            if (Request == null) yield break;
            yield return null;
        }

        SoundManager.PlayCommon("pop_up");
        Current = item;
        GameHelper.SetActive(Base, true);
        while (CanvasGroup?.Alpha < 1)
        {
            CanvasGroup.Alpha = Math.Min(1, CanvasGroup.Alpha + Pace * Dt);
            yield return null;
        }
    }

    private IEnumerator CoHide()
    {
        SoundManager.PlayCommon("cancel");
        while (CanvasGroup?.Alpha > 0)
        {
            CanvasGroup.Alpha = Math.Max(0, CanvasGroup.Alpha - Pace * Dt);
            yield return null;
        }

        Current = null;
        GameHelper.SetActive(Base, false);
        GameHelper.SetActive(Keyword, false);
    }
}
