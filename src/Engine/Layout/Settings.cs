namespace Sixfold.Engine;

/// <summary>Gives a widget what its line says: text, flags and key=value.</summary>
internal static class Settings
{
    public static void Apply(Widget w, Action<string> wrong)
    {
        if (w.Line.Text is { } text) Say(w, text, wrong);
    }

    private static void Say(Widget w, string text, Action<string> wrong)
    {
        if (text.StartsWith('#')) text = Layouts.TextOf(text[1..]);
        var o = w.Object;
        if (o.Get<TextField>() is TextField field) field.Placeholder = text;
        else if (o.Get<Dropdown>() is Dropdown dropdown) dropdown.Options = [.. text.Split('|')];
        else if (o.All<Label>(Reach.Below, true).FirstOrDefault() is Label label) label.Text = text;
        else wrong($"a {w.Line.Kind} has no text");
    }
}
