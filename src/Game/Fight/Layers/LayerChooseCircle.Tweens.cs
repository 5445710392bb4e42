namespace Client.Scenes.Fight;

/// <summary>Motions that only this screen has. Cards of the board have their own calls and retreats.</summary>
public sealed partial class LayerChooseCircle
{
    private const float Fall = 100;

    /// <summary>Makes room for another card.</summary>
    public sealed class CardLayerTweenRetire : CardTweener
    {
        protected override IEnumerator Move()
        {
            Sound("card_move");
            yield return Phase(0.2f, Glide(Transform.AnchoredPosition - new Vector3(0, Fall, 0), OutCircXYZ) + Fade(0, Ease.Linear));
        }
    }

    /// <summary>From the row onto a circle.</summary>
    public sealed class CardTweenCall : CardTweener
    {
        public Transform? Target;

        protected override IEnumerator Move()
        {
            Transform.SetParent(Target, keep: true);
            var far = Math.Clamp(Transform.AnchoredPosition.Length() / 200, 0, 1);
            Sound("card_move");
            yield return Phase(float.Lerp(0.08f, 0.12f, far), Glide(Vector3.Zero, OutCircXYZ) + ScaleTo(Vector3.One, OutCircXYZ) + Swell(1, Ease.Linear) + TurnLocalTo(Vector3.Zero) + Fade(0.75f, Ease.Linear));
            Card.SetForm(CardForm.Simple, apply: true);
            Card.GlowOff();
        }
    }

    /// <summary>Comes back to its circle.</summary>
    public sealed class CardTweenRespawn : CardTweener
    {
        protected override IEnumerator Move()
        {
            Sound("card_move");
            yield return Phase(0.3f, Glide(Vector3.Zero, OutCircXYZ) + TiltTo(Unit!.IsResting ? -90 : 0, Ease.OutQuart) + FlipTo(0, Ease.Linear) + Fade(0, 1, Ease.Linear));
        }
    }
}
