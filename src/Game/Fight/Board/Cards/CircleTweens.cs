namespace Client.Scenes.Fight;

// Motions onto, between and on circles.

public sealed class CardTweenCall : CardTweener
{
    public ModelFight? Model;
    public bool ShouldChangeForm;

    public override void Setup(UnitContext? unit)
    {
        base.Setup(unit);
        (Model, ShouldChangeForm) = (null, true);
    }
}

public sealed class CardTweenSuperiorCall : CardTweener
{
    public ModelFight? Model;
}

public sealed class CardTweenSlide : CardTweener;

public sealed class CardTweenRest : CardTweener;

public sealed class CardTweenStand : CardTweener;

public sealed class CardTweenRising : CardTweener;

public sealed class CardTweenCircleRiseUp : CardTweener;

public sealed class CardTweenTurnOver : CardTweener;

public sealed class CardTweenShake : CardTweener;
