using System.Globalization;

namespace Client.Scenes.DebugMenu;

public sealed class CardRecord(Texture texture) : RowRecord<CardEntity>
{
    public Texture Texture => texture;
    /// <summary>The first print with this picture, whose number is in the texture's name.</summary>
    public long UnitId => long.Parse(string.Concat(texture.Name.Where(char.IsAsciiDigit)), CultureInfo.InvariantCulture) * 10 + 1;
}

public sealed class CardEntity : RowEntity<CardEntity, CardRecord>
{
    [Scene] public RawImage? Image;

    public override void Reset()
    {
        base.Reset();
        Image?.Texture = null;
    }

    protected override void Show(CardRecord record) => Image?.Texture = record.Texture;

    [SceneCall] private void OnSelected() => Select();
}

/// <summary>Pictures of cards, three in a row.</summary>
public sealed class CardViewer : RowViewer<CardRecord, CardEntity>
{
    public CardRecord? Selected { get; private set; }

    protected override int Columns => 3;
    protected override float Pitch => 268;

    public void SetTextures(IEnumerable<Texture> textures) => SetRecords(textures.Select(texture => new CardRecord(texture)), 196);
    public void ResetSelectedTexture() => Selected = null;
    public override void OnEntitySelected(CardEntity entity) => Selected ??= entity.Record;
}
