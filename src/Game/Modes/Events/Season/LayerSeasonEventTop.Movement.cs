using Nexa;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>Step by step to where the server already has the figure. The board keeps its own count, and at the end the two are compared.</summary>
public sealed partial class LayerSeasonEventTop
{
    /// <summary>How many tones the sound of steps climbs.</summary>
    private const int Tones = 6;

    [Scene] private Label? _periodLabel;

    /// <summary>Steps still to walk.</summary>
    public int ResultDice { get; private set; }
    /// <summary>An arrow sends the figure back.</summary>
    public bool IsReturn { get; private set; }

    private int NextMovePointIndex_ => Model!.Board.Next(Model.BoardMovePointIndex, IsReturn && ResultDice > 0 ? -1 : 1);

    private IEnumerator StateBoardProgress_(StateStack s, RoleDiceSeasonEventResponse roll)
    {
        ResultDice = Math.Max(roll.DiceCount, 1);
        var start = Stage.CheckerSquareEntity;
        start?.EnabledStartGlowAnimator();
        while (true)
        {
            for (var step = 1; ResultDice > 0; step++)
            {
                Model!.BoardMovePointIndex = NextMovePointIndex_;
                ResultDice--;
                yield return StateMovePlayer_(step);
                if (Here.SquareEventType == SquareType.Checker) yield return StatePassingChecker_(s, roll);
            }

            if (Here.SquareEventType is not (SquareType.Forward or SquareType.Return)) break;
            PlaySound_(SeasonEventDefines.CueWalkAgain);
            Stage.PlayerModel.PlaySquareStopVoice(Here, isShowRoulette: false);
            (ResultDice, IsReturn) = (Here.EffectValue1, Here.SquareEventType == SquareType.Return);
        }

        IsReturn = false;
        start?.DisableStartGlowAnimator();
        Stage.PlayerModel.SetSpeed(0);
        Stage.PlayerModel.Rest(BoardStage.Place(NextMovePointIndex_));
        yield return StateSquareEffectProcessing_(s, roll);
    }

    /// <param name="step">From 1: each sounds one tone higher.</param>
    private IEnumerator StateMovePlayer_(int step)
    {
        var player = Stage.PlayerModel;
        PlaySound_($"{SeasonEventDefines.CuePlayerWalk}_{Math.Min(step, Tones)}");
        player.SetSpeed(1);
        player.SetDestination(BoardStage.Place(Model!.BoardMovePointIndex));
        while (true)
        {
            player.Moving();
            if (player.IsArrive) break;
            yield return null;
        }

        Here.Press();
    }

    /// <summary>
    /// Each arrival at the start is a lap and ends the fever. A fight won on the way begins the next one; a player who stops exactly there may spin the wheel.
    /// </summary>
    private IEnumerator StatePassingChecker_(StateStack s, RoleDiceSeasonEventResponse roll)
    {
        var model = Model!;
        model.LapCount++;
        model.GetDailyLapData(more: 1);
        UpdateLapCount();
        EndFever_();
        var isRoulette = model.IsWinFightThisCircuit || ResultDice == 0;
        Stage.PlayerModel.PlaySquareStopVoice(Here, isRoulette);
        if (isRoulette)
        {
            Stage.PlayerModel.SetSpeed(0);
            Stage.PlayerModel.SetLaughMotion();
        }

        UpdateTokenCountByChecker_(Here.EffectValue2Rate, 1);
        if (isRoulette) yield return StateSquareStopVoice_();
        model.SetFeverTime(roll.FeverRate, (FeverTimeState)roll.FeverState);
        if (model.IsWinFightThisCircuit || model.FeverState == FeverTimeState.Wait) yield return StateFeverStart_(s);
    }

    /// <summary>What the last square gives: tokens, a card, or a fight. Any of them may open a story.</summary>
    private IEnumerator StateSquareEffectProcessing_(StateStack s, RoleDiceSeasonEventResponse roll)
    {
        var (model, player) = (Model!, Stage.PlayerModel);
        int[] cards = [.. (roll.GetNormalCardList ?? []).Select(card => card.Index), .. (roll.GetSpecialCardList ?? []).Select(card => card.Index)];
        var pays = cards.Length == 0 && Here.SquareEventType == SquareType.Token;
        foreach (var square in roll.SeasonEventSpecialCardSquareList ?? []) model.SpecialCardSquares[square.SquareId] = square.Index;
        model.SelectedFightId = roll.ReservedSeasonEventFightId;
        if (Here.SquareEventType is not (SquareType.Checker or SquareType.Empty)) player.PlaySquareStopVoice(Here, isShowRoulette: false);
        if (pays || cards.Length > 0) player.SetLaughMotion();
        if (pays) UpdateTokenCountByChecker_(Here.EffectValue2Rate, Here.Rate);
        Compare(roll);
        foreach (var card in cards) yield return StateClearStillProgress_(card);
        if (pays) yield return StateSquareStopVoice_();
        yield return StateCheckReleaseStory_(s);
        if (model.SelectedFightId != 0) yield return StateFight_(s);
    }

    /// <summary>Waits until the figure has said its line, but not long.</summary>
    private IEnumerator StateSquareStopVoice_()
    {
        const float most = 0.8f;
        for (var time = 0f; time < most && Stage.PlayerModel.IsPlayingSquareStopVoice; time += Clock.Delta) yield return null;
    }

    private void UpdateLapCount() =>
        _periodLabel?.Text = GameData.GetLocalizedTextWithFormat(
            "SEASON_EVENT_PERIOD", EventDates.Text(Model!.EventRecord?.EndDate), Model.LapCount, Model.GetDailyLapData());

    /// <summary>Compares the board with the server's answer. If they differ, the server is right, and one of the two has a bug.</summary>
    private void Compare(RoleDiceSeasonEventResponse roll)
    {
        var model = Model!;
        var own = (model.BoardMovePointIndex, model.LapCount, model.EventToken);
        var told = (roll.AchieveSquareId, roll.CircuitCount, EventHelper.CreateItemCount(model.TokenId));
        if (own == told) return;
        Log.Error($"After a {roll.DiceCount} the board counts (square, laps, tokens) {own}, the server {told}");
        (model.BoardMovePointIndex, model.LapCount, model.EventToken) = told;
        Stage.PlayerModel.Stand(BoardStage.Place(model.BoardMovePointIndex), BoardStage.Place(NextMovePointIndex_));
        UpdateLapCount();
        UpdateTokenCount_();
    }
}
