using System.Text;

namespace Plinth.UI;

/// <summary>A text of pictures in space.</summary>
public class SpriteText : GlyphText<SpriteChar>
{
    /// <summary>The text ends at its own place.</summary>
    protected override float RightStart => -GetTotalWidth();

    protected override void Place(SpriteChar c, Vector3 place) => c.Transform.LocalPosition = place;
}

/// <summary>A number of pictures in space.</summary>
public sealed class SpriteNumber : SpriteText
{
    public int RequestValue { get; set; }
    public int Value { get => RequestValue; set => RequestValue = value; }
    public int CurrentValue { get; set; } = int.MaxValue;
    /// <summary>Writes something other than the plain number.</summary>
    public Action<StringBuilder, int>? FormatDelegate { get; set; }

    public override void Apply()
    {
        if (CurrentValue == RequestValue) return;
        (Buffer ??= new(16)).Clear();
        if (FormatDelegate != null) FormatDelegate(Buffer, RequestValue);
        else Buffer.Append(RequestValue);
        base.Apply();
        CurrentValue = RequestValue;
    }
}
