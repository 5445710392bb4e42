namespace Client.Scenes.Menus;

/// <summary>What is to be said about a deck: a list of notes, and a caption for each button.</summary>
public sealed record DeckNoteDialogArgv(string TitleText, string[] NoteTexts, string? DescriptionText, string[] ButtonTexts);
