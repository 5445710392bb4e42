using Client.DataModel.Tables;

namespace Client.Scenes.Menus;

/// <summary>A dialog's texts, and the answers of its ways out. Most have a row in content/dialogs.</summary>
public sealed record DialogTexts
{
    public required string Title { get; init; }
    public string Body { get; init; } = "";
    public DialogFormat Format { get; init; } = DialogFormat.DefaultS;
    /// <summary>The answer of Escape. None: it taps the way back.</summary>
    public DialogButtonId BackKey { get; init; } = DialogButtonId.None;
    /// <summary>The answer of the cross; None hides it.</summary>
    public DialogButtonId Cross { get; init; } = DialogButtonId.None;
    /// <summary>The buttons' texts, as <see cref="LayerMenuDialogBase.SetButton"/> reads them.</summary>
    public string[] Buttons { get; init; } = [];

    /// <summary>A text to read: OK is its only way out. Both are text ids; anything else is shown as it is.</summary>
    public static DialogTexts ToRead(string title, string body) => new()
    {
        Title = GameData.GetLocalizedText(title),
        Body = GameData.GetLocalizedText(body),
        BackKey = DialogButtonId.Button1,
        Buttons = [GameData.GetLocalizedText("DIALOG_BUTTON_OK")],
    };

    public static DialogTexts Of(DialogPresetRecord preset) => new()
    {
        Title = preset.Caption,
        Body = preset.Description,
        Format = (DialogFormat)preset.Format,
        BackKey = (DialogButtonId)preset.BackId,
        Cross = (DialogButtonId)preset.CloseId,
        Buttons = preset.ShownButtons,
    };

    /// <param name="values">The values for {0}, {1} … in all texts.</param>
    public DialogTexts With(params object?[] values)
    {
        return this with { Title = Fill(Title), Body = Fill(Body), Buttons = [.. Buttons.Select(Fill)] };

        string Fill(string text) => GameData.Counted(string.Format(text, values));
    }
}
