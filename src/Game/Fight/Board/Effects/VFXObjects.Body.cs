using Client.Scripts;

namespace Client.Scenes.Fight;

/// <summary>Pictures of units inside an effect, which starts once they are loaded.</summary>
public abstract partial class VFXObjectBase
{
    public sealed class BodyImage
    {
        /// <summary>0 = the source card's.</summary>
        [Scene] public long UnitId;
        [Scene] public RawImage? UnitEntity;
    }

    [Scene] public BodyImage[]? BodyImages;
    private readonly StateStack _loading = new();
    private IllustHandle? _illust;

    public override void OnEnter()
    {
        if (BodyImages is { Length: > 0 }) _loading.Init(CoStateLoadAndSetupBody());
    }

    public override void OnLeave()
    {
        _loading.Term();
        ReleaseBodies();
    }

    protected override void OnDestroyed()
    {
        ReleaseBodies();
        base.OnDestroyed();
    }

    private bool Loads()
    {
        if (!_loading.IsEmpty) _loading.Tick();
        return !_loading.IsEmpty;
    }

    private IEnumerator CoStateLoadAndSetupBody()
    {
        var kit = Model?.IllustKit;
        if (SourceCard?.Unit is not { } unit || kit == null) yield break;
        foreach (var group in BodyImages!.GroupBy(image => image.UnitId))
        {
            _illust = kit.AllocHandleWithUnitId(group.Key == 0 ? unit.Id : group.Key);
            if (!_illust.IsBodyTexReady)
            {
                kit.RequestBodyTex(_illust);
                yield return null;
            }

            while (kit.IsProcessing) yield return null;
            foreach (var image in group)
                if (image.UnitEntity != null) image.UnitEntity.Texture = _illust.BodyTex;
            kit.ReleaseHandle(_illust);
            _illust = null;
        }
    }

    private void ReleaseBodies()
    {
        foreach (var image in BodyImages ?? [])
            if (image.UnitEntity != null) image.UnitEntity.Texture = null;
        if (_illust != null) Model?.IllustKit?.ReleaseHandle(_illust);
        _illust = null;
    }
}
