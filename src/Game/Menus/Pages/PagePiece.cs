namespace Client.Scenes.Menus;

/// <summary>One piece of a page, from top to bottom. <c>WebPage.ui</c> has a pattern for each kind.</summary>
internal abstract record PagePiece;

/// <summary>A heading, a paragraph, a line of a list.</summary>
/// <param name="Pattern">The name of its pattern.</param>
/// <param name="Text">With the tags that labels understand.</param>
/// <param name="Links">In the order of the text.</param>
/// <param name="Mark">What comes before a line of a list.</param>
/// <param name="Depth">How many lists it is nested in, not counting the outermost.</param>
internal sealed record PageWords(string Pattern, string Text, PageLink[] Links, string Mark = "", int Depth = 0) : PagePiece;

/// <summary>A part of a text that leads elsewhere.</summary>
internal readonly record struct PageLink(int Start, int End, string Address);

/// <summary>A link that stands alone.</summary>
internal sealed record PageButton(string Text, string Address) : PagePiece;

/// <param name="Source">A sprite of the game as in layouts ("ui@gem"), or the address of a file.</param>
/// <param name="Width">0: the picture's own width.</param>
internal sealed record PagePicture(string Source, float Width) : PagePiece;

internal sealed record PageRule : PagePiece;

internal sealed record PageTable(List<List<PageWords>> Rows) : PagePiece;

/// <summary>Fields side by side in pairs, like those of a folded sheet.</summary>
internal sealed record PageFields(List<List<PagePiece>> Fields) : PagePiece;
