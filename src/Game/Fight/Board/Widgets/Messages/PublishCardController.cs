namespace Client.Scenes.Fight;

/// <summary>Reveals cards to both players: face-up copies rise over the board, and the fight waits until they are gone.</summary>
public sealed class PublishCardController : TaskNode, IModelReceptor<ModelFight>
{
    public List<CardNodes> Cards { get; } = [];
    public ModelFight? Model { get; private set; }
    public bool IsBusy => Cards.Count > 0;

    /// <summary>Units that no longer exist leave their place in the row empty.</summary>
    public void PublishCard(PublishReason reason, UnitContext?[] units)
    {
        for (var i = 0; i < units.Length; i++)
        {
            var card = Model?.NewCard(units[i]);
            if (card == null) continue;
            card.SetAs2D(-1);
            Cards.Add(card);
            var tween = card.AddTweener<CardTweenPublish>();
            (tween.Locator, tween.Index, tween.Count, tween.Reason, tween.Model) = (Transform, i, units.Length, reason, Model);
        }
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        for (var i = Cards.Count - 1; i >= 0 && Model != null; i--)
        {
            if (!Cards[i].TweenFinished) continue;
            Model.DelCard(Cards[i]);
            Cards.RemoveAt(i);
        }
    }

    public void SetModel(ModelFight? model)
    {
        if (model != null) Model = model;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Cards.Clear();
        Model = null;
    }

    public sealed class CardTweenPublish : CardTweenToPlace
    {
        private const float Left = -210, Right = 210, Large = 1.1f;
        /// <summary>If large cards came and went faster, they would flash more than three times a second at fivefold speed.</summary>
        private const float Glimpse = 0.12f;
        /// <summary>The local player's cards come from below and are held higher; the opponent's come down.</summary>
        private static readonly (float From, float To) Own = (60, 250), Other = (80, -110);

        public Transform? Locator;
        public PublishReason Reason;
        public ModelFight? Model;

        /// <summary>The card is invisible until it is in its place.</summary>
        public override void Setup(UnitContext? unit)
        {
            base.Setup(unit);
            if (unit != null && Card?.IsDrawn == true) Card.SetCanvasAlpha(0);
        }

        protected override IEnumerator Move()
        {
            Settle(Locator!);
            Straighten();
            Card.Flip = 1;
            var (x, (from, to)) = (float.Lerp(Left, Right, (float)Index / Count), Owner.IsOwner ? Own : Other);
            Transform.AnchoredPosition = new(x, from, 0);
            yield return Phase(0.2f, Glide(new(x, to, 0), OutCircXYZ) + Swell(Large, Ease.OutBack) + FlipTo(0, Ease.OutCirc) + Fade(0.5f, 1, Ease.OutCirc));
            var seconds = Reason is PublishReason.Drop or PublishReason.Invoke ? Glimpse : MathF.Min(1.5f, Count * 0.4f);
            yield return Pause(MathF.Max(Glimpse, seconds / Card.TimeScale));
            if (Reason == PublishReason.Invoke) yield return Invoke();
            if (Reason == PublishReason.Drop) yield return Drop();
            yield return Phase(0.12f, Fade(1, 0, Ease.Linear) + Swell(Large * 1.2f, Ease.InCirc));
        }

        private IEnumerator Invoke()
        {
            var effect = VFXHelper.NewVFX<VFXCardObject>(Model!, "ability_ui");
            if (effect != null)
            {
                GameHelper.SetLayerToAllGameObjects(effect.Object, GameHelper.UILayer);
                effect.Setup(Model!, Card);
                GameHelper.SetActive(effect, true);
                GameHelper.SetParentAndResetSRT(effect.Transform, Card.GetDeformRectTransform());
            }

            yield return Hold(0.08f);
            Sound("skill");
            yield return Hold(0.4f);
        }

        private IEnumerator Drop()
        {
            Sound("card_drop");
            var effect = VFXHelper.NewVFX<VFXCardObject>(Model!, "drop_smoke");
            if (effect == null) yield break;
            effect.Setup(Model!, Card);
            GameHelper.SetActive(effect, true);
            yield return Hold(0.5f);
        }

        private IEnumerator Hold(float seconds) => Pause(seconds / Card.TimeScale);
    }
}
