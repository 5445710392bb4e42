/// <summary>A text with small readings above its kanji: <c>&lt;ruby=reading&gt;base&lt;/ruby&gt;</c>.</summary>
public sealed class RubyText : Component
{
    [Scene] public Label? Label;
    [Scene] public SceneObject? Prefab;
    [Scene] public float LineOffset = 0.75f;
    [Scene] public string Text { get; set; } = "";

    public void SetText(string text) => NotBuilt.Answer();
}
