using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>
/// A won card on the boss's picture, in front of everything else: it takes its place there, folds away and uncovers a
/// piece of the boss. In the end the light falls on the boss.
/// </summary>
public sealed class UIProgressCardGet : Component
{
    private const float Shows = 0.85f, Goes = 0.3f, Rests = 0.6f, CardSize = 1.5f, Waits = 0.7f, Seen = 1.8f;

    [Scene] private MenuCard? _card;
    [Scene] private Label? _nameLabel;

    [Scene] public UIClearStill ClearStill { get; private set; } = null!;

    /// <param name="model">In it the card isn't won yet.</param>
    /// <param name="card">The won card.</param>
    /// <param name="onFold">Called when the card folds away; from then on it counts as won.</param>
    public IEnumerator CoGet(ModelSeasonEvent model, DeckInfoRecord card, Action onFold)
    {
        ClearStill.Setup(model);
        _card?.Setup(card.UnitId, model.GetIllustKit());
        _nameLabel?.Text = GameData.UnitIdToUnitNameWithTag(card.UnitId, false);
        GameHelper.SetActive(this, true);
        GameHelper.SetActive(_card, true);
        SoundManager.Play(SeasonEventDefines.CueSheetName, SeasonEventDefines.CueGetCardName);
        var target = ClearStill.PlaceOf(card.Index);
        Move(0.25f, Ease.OutBack, way => (default, CardSize * way));
        yield return SharedCoroutines.WaitForSeconds(Shows);
        Move(Goes, Ease.InOutQuad, way => (target * way, CardSize - way));
        yield return SharedCoroutines.WaitForSeconds(Goes);
        GameHelper.SetActive(_card, false);
        ClearStill.EnabledGetAnimation([card.Index]);
        onFold();
        yield return SharedCoroutines.WaitForSeconds(Rests);
        GameHelper.SetActive(this, false);
    }

    /// <summary>Shows the beaten boss in the light.</summary>
    public IEnumerator CoClear(ModelSeasonEvent model)
    {
        ClearStill.Setup(model);
        ClearStill.UpdateBlockBoss(model, active: true);
        _nameLabel?.Text = GameData.GetLocalizedText("SEASON_EVENT_UNVEILED", GameData.CharacterIdToCharacterName(model.CharacterId));
        GameHelper.SetActive(_card, false);
        GameHelper.SetActive(this, true);
        yield return SharedCoroutines.WaitForSeconds(Waits);
        SoundManager.Play(SeasonEventDefines.CueSheetName, SeasonEventDefines.CueEventClearName);
        ClearStill.UpdateBlockBoss(model, active: false);
        yield return SharedCoroutines.WaitForSeconds(Seen);
        GameHelper.SetActive(this, false);
    }

    private void Move(float seconds, Ease ease, Func<float, (Vector3 Place, float Size)> at) => Tween.Run(this, 0, 1, seconds, ease, way =>
    {
        var (place, size) = at(way);
        _card?.Transform.AnchoredPosition = place;
        _card?.Transform.LocalScale = new(MathF.Max(size, 0.01f));
    });
}
