namespace Client.Scripts;

/// <summary>One illustration, shared by all cards that show it.</summary>
public sealed class IllustHandle(long illustNo)
{
    public IllustHandle() : this(0) { }

    public long IllustNo { get; } = illustNo;
    /// <summary>The base card's id, from which all names come.</summary>
    public long UnitId { get; } = illustNo * 10 + 1;
    public int ReferencedCount { get; private set; } = 1;
    public Texture? CardTex { get; private set; }
    public Texture? CropTex { get; private set; }
    public Texture? BodyTex { get; private set; }
    public Material? GlintMat { get; private set; }
    public bool IsValid => ReferencedCount > 0;
    public bool IsLoading => NotBuilt.Answer(false);
    public bool IsCardTexReady => CardTex != null && CropTex != null;
    public bool IsGlintMatReady => GlintMat != null;
    public bool IsBodyTexReady => BodyTex != null;
}

public sealed class IllustHandleMapPair : InspectableKvp<long, IllustHandle>;
public sealed class IllustHandleMap : InspectableMap<long, IllustHandle, IllustHandleMapPair>;
