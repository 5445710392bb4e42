namespace Sixfold.Engine;

/// <summary>A TrueType font. Glyphs are drawn onto shared pages when first used.</summary>
public sealed class Font : Asset
{
}
