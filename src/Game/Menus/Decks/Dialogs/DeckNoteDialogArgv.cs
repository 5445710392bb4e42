namespace Client.Scenes.Menus;

/// <summary>Notes about a deck, and a caption for each button.</summary>
public sealed record DeckNoteDialogArgv(string TitleText, string[] NoteTexts, string? DescriptionText, string[] ButtonTexts);
