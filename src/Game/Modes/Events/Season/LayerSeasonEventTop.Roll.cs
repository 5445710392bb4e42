using Nexa;
using Server.Common;
using Sixfold.Shared;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>A roll, from the hand to the last step. The server has walked already; the board counts for itself, and at the end both are compared.</summary>
public sealed partial class LayerSeasonEventTop
{
    private const int Steps = 6;

    private IEnumerator CoRoll(StateStack s, bool isChosen)
    {
        var model = Model!;
        HasRolled = false;
        if (_isTeaching)
        {
            _isTeaching = false;
            _firstRoll?.Reset();
            Remember(TipsStepId.FirstNormalDice);
        }

        if (model.Fight != 0)
        {
            MenuStateDelegates.PushStateShowDialog(s, this, model, "SEASONEVENT_ROLE_DICE_WITHOUT_FIGHT_DIALOG");
            yield return null;
            if (model.ResultDialogButtonId != DialogButtonId.Button2) yield break;
        }

        var die = 0L;
        if (isChosen)
        {
            if (!HasSeen(TipsStepId.SpecialDice)) yield return CoTips(s, TipsStepId.SpecialDice);
            model.SelectedSpecialDiceId = 0;
            Open(s, "SeasonEvent_SpDice");
            yield return null;
            die = model.SelectedSpecialDiceId;
            if (die == 0) yield break;
        }
        else if (model.Dice < 1)
        {
            Open(s, "SeasonEvent_NotEnoughDiceDialog");
            yield return null;
            if (model.ResultDialogButtonId == DialogButtonId.Button2) yield return CoExchange(s);
            yield break;
        }

        Interactable = false;
        Play("shake");
        var shaking = Tween.Run(this, 0, 60, 4, Ease.Linear, time => _die?.LocalAngles = new(0, 0, 14 * MathF.Sin(time * 5)));
        SharedStateDelegates.PushStateRequestRoleDiceSeasonEventApi(s, model.EventId, die);
        yield return null;
        var (reply, error) = (s.Reply, (ErrorCode)s.Error);
        shaking.Stop();
        _die?.LocalAngles = default;
        MenuStateDelegates.PushStateSoftwareResetByRebootError(s, reply);
        if (error == ErrorCode.Already_Finished_Season_Event) EventDoor.PushStateLeave(s, model);
        else if (reply == 0 && error == 0 && GameData.Answer<RoleDiceSeasonEventResponse>() is { } roll) yield return CoMove(s, roll, isChosen);
        Interactable = true;
    }

    private IEnumerator CoMove(StateStack s, RoleDiceSeasonEventResponse roll, bool isChosen)
    {
        var (model, piece) = (Model!, Stage.Piece!);
        HasRolled = true;
        (model.Fight, model.DiceSince) = (0, roll.LastDiceRecoveredTime);
        foreach (var special in roll.SpecialDiceInfoList ?? [])
            if (special.IsFree) model.FreeSpecialDiceIdList.Add(special.SeasonEventSpecialDiceId);
            else model.FreeSpecialDiceIdList.Remove(special.SeasonEventSpecialDiceId);
        ShowFight();
        ShowDice();
        yield return Stage.Die!.CoThrow(roll.DiceCount, isChosen, Stage.Tremble);
        Stage.Die.Hide();
        var (steps, direction) = (Math.Max(roll.DiceCount, 1), 1);
        while (true)
        {
            for (var number = 1; steps-- > 0; number++)
            {
                model.Square = model.Board.Next(model.Square, direction);
                Play($"walk_{Math.Min(number, Steps)}");
                yield return piece.CoWalk(BoardStage.Place(model.Square));
                Stage[model.Square].Press();
                if (Here.Kind == SquareKind.Start) yield return CoLap(s, roll, isPassing: steps > 0);
            }

            if (Here.Kind is not (SquareKind.Forward or SquareKind.Back)) break;
            Play("walk_again");
            (steps, direction) = (Here.Steps, Here.Kind == SquareKind.Forward ? 1 : -1);
        }

        piece.Rest();
        piece.LookAt(BoardStage.Place(model.Board.Next(model.Square, 1)));
        yield return CoLand(s, roll);
    }

    /// <summary>Each arrival at the start ends the fever. A fight won on the way begins the next one; who only stops there may turn the wheel.</summary>
    private IEnumerator CoLap(StateStack s, RoleDiceSeasonEventResponse roll, bool isPassing)
    {
        var model = Model!;
        model.Laps++;
        model.CountToday(1);
        ShowLaps();
        if (model.IsFever)
        {
            Play("end_fever");
            model.SetFeverTime(1, (int)Fever.Normal);
            ShowFever();
        }

        Count(Here.Tokens);
        if (!isPassing || model.IsWinFightThisCircuit)
        {
            Stage.Piece!.Rest();
            Stage.Piece.Laugh();
            yield return CoWait(0.5f);
        }

        model.SetFeverTime(roll.FeverRate, roll.FeverState);
        if (model.IsWinFightThisCircuit || model.FeverState == Fever.Waiting) yield return CoWheel(s);
    }

    /// <summary>It turns until it has stopped: nobody rolls before.</summary>
    private IEnumerator CoWheel(StateStack s)
    {
        if (!HasSeen(TipsStepId.FeverTime)) yield return CoTips(s, TipsStepId.FeverTime);
        Open(s, "SeasonEvent_FeverTime");
        yield return null;
        if (!Model!.IsFever) yield break;
        Play("start_fever");
        ShowFever();
    }

    /// <summary>If the server came elsewhere, it is right, and one of the two has a mistake.</summary>
    private void Compare(RoleDiceSeasonEventResponse roll)
    {
        var model = Model!;
        var (own, told) = ((model.Square, model.Laps, model.Tokens), (roll.AchieveSquareId, roll.CircuitCount, EventHelper.CreateItemCount(model.TokenId)));
        if (own == told) return;
        Log.Error($"After a {roll.DiceCount} the board counts (square, laps, tokens) {own}, the server {told}");
        (model.Square, model.Laps, model.Tokens) = told;
        Stage.Piece!.Stand(BoardStage.Place(model.Square), BoardStage.Place(model.Board.Next(model.Square, 1)));
        ShowLaps();
        ShowTokens();
    }
}
