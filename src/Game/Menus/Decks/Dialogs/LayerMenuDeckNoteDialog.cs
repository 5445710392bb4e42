namespace Client.Scenes.Menus;

/// <summary>Notes about a deck, one below the other. The frame is as high as they need.</summary>
public sealed class LayerMenuDeckNoteDialog : LayerMenuDialogBase
{
    private const float EmptyHeight = 272, NoteHeight = 62, Air = 30, DescriptionHeight = 56;

    [Scene] private Label? _descriptionLabel;

    public static Answer Open(StateStack s, IOpener from, DeckNoteDialogArgv note) =>
        WayIn.Dialog<LayerMenuDeckNoteDialog>(s, from, "Menus_DeckNoteDialog", note);

    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        var note = (DeckNoteDialogArgv)argv![2]!;
        TitleLabel!.Text = note.TitleText;
        BodyLabel!.Text = string.Join('\n', note.NoteTexts).Replace("\\n", "\n");
        _descriptionLabel!.Text = note.DescriptionText ?? "";
        var notes = Math.Max(note.NoteTexts.Length * NoteHeight, BodyLabel.HeightAt(BodyLabel.Transform.Size.X) + Air);
        BodyLabel.Transform.Resize(BodyLabel.Transform.Size.X, notes);
        FrameTransform!.Resize(FrameTransform.Size.X, EmptyHeight + notes + (note.DescriptionText == null ? 0 : DescriptionHeight));
        (BackKeyId, CloseId) = (DialogButtonId.Button1, DialogButtonId.None);
        SetButton(note.ButtonTexts);
        Open();
    }
}
