namespace Client.Scenes.Fight;

// Motions onto the drop pile and back into the deck.

/// <summary>Vanishes towards the drop pile and falls onto it.</summary>
public sealed class CardTweenSendToDrop : CardTweener
{
    protected override IEnumerator Move()
    {
        To3D();
        var way = Towards(Vector3.Zero, Board.DropZone.Locator!.Position - Transform.Position, 1);
        yield return Phase(0.2f, Fly(Transform.Position + way, InCircXYZ) + Fade(0, Ease.InCirc));
        Straighten();
        Transform.LocalAngles = Vector3.Zero;
        Transform.Position = DropTop - way + Vector3.UnitY * 1.5f;
        yield return Phase(0.12f, Fly(DropTop, OutCircXYZ) + TurnLocalTo(Vector3.Zero) + Fade(1, Ease.OutCirc));
        Sound("card_put");
    }
}

/// <summary>Falls off its circle towards its owner.</summary>
public sealed class CardTweenRetire : CardTweener
{
    protected override IEnumerator Move()
    {
        Sound("card_move");
        yield return Phase(0.18f, Glide(Transform.AnchoredPosition + new Vector3(0, -100 * Side, -20), InCircXYZ) + Fade(0, Ease.Linear));
        To3D();
        Straighten();
        Transform.Position = DropTop + new Vector3(0, 0.7f, -Side);
        yield return Phase(0.12f, Fly(DropTop, OutCircXYZ) + TurnLocalTo(Vector3.Zero) + Fade(0.2f, 1, Ease.OutCirc));
        Sound("card_put");
    }
}

/// <summary>The guard goes from the hand to the drop pile.</summary>
public sealed class CardTweenMoveToSentinel : CardTweener
{
    protected override IEnumerator Move()
    {
        Sound("card_move");
        if (Owner.IsOwner) yield return Phase(0.12f, Fade(1, 0, Ease.Linear));
        else Card.SetCanvasAlpha(0);
        To3D();
        Straighten();
        Transform.Position = DropTop + new Vector3(0, 1.5f, -Side);
        yield return Phase(0.12f, Fly(DropTop, InCircXYZ) + TurnLocalTo(Vector3.Zero) + Fade(0, 1, Ease.OutCirc));
        Sound("card_put");
    }
}

public sealed class CardTweenToLibraryTop : CardTweener
{
    protected override IEnumerator Move()
    {
        Sound("card_move");
        To3D();
        var library = Board.Library;
        var way = Towards(Vector3.Zero, library.Transform.Position - Transform.Position, 2);
        yield return Phase(0.18f, Fly(Transform.Position + way, InCircXYZ) + Fade(0, Ease.InCirc));

        var above = LibraryTop + Vector3.UnitY * 0.5f;
        Straighten();
        Card.Flip = 1;
        (Transform.Position, Transform.Angles) = (above - way, new(90, 0, 0));
        yield return Phase(0.18f, Fly(above, OutCircXYZ) + Fade(0, 1, Ease.InCirc));
        yield return Pause(0.1f / Owner.TimeScale);
        yield return Phase(0.12f, Fly(library.Transform.Position + Vector3.UnitY * library.CurrentHeight, Vector3.Lerp));
        Sound("card_put");
    }
}

/// <summary>Moves beside the deck, and then under it. It comes from the middle: from below the deck it would look as if it were being drawn.</summary>
public sealed class CardTweenToLibraryBottom : CardTweener
{
    protected override IEnumerator Move()
    {
        Sound("card_move");
        To3D();
        var library = Board.Library.Transform.Position;
        var (from, to, onMat) = (Transform.Position, library + new Vector3(-2.25f * Side, 0, 0), Card.ZoneId == ZoneId.Field);
        var turn = Transform.Angles;
        yield return Phase(0.2f, ScaleTo(Vector3.One, Vector3.Lerp) + Swell(1, Ease.Linear) + Soon(TiltTo(0, Ease.Linear)) + Soon(FlipTo(1, Ease.Linear)) + (t =>
        {
            Transform.Angles = Vector3.Lerp(turn, new(90, 0, 0), Math.Min(1, 2 * t));
            Transform.Position = Vector3.Lerp(from, to, t) + Vector3.UnitY * (onMat ? 1 - Card.Flip : 0);
        }));
        Sound("card_move");
        yield return Pause(0.05f / Card.TimeScale);
        yield return Phase(0.14f, Fly(library, Vector3.Lerp));
    }

    /// <summary>Slow at first, done after seven tenths of the time.</summary>
    private static Action<float> Soon(Action<float> step) => t => step(Math.Min(1, 2 * t * t));
}
