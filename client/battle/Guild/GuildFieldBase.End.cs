using Solvane.Quorin.Areas.Battle.Scripts.Quest.BrokerEvents;
using Solvane.Quorin.Features.UI.Loadings;

namespace Solvane.Quorin.Areas.Battle.Scripts.Guild;

// The end: the server has it shown, then sends the players on. Or the user goes before, or has to.
public abstract partial class GuildFieldBase<TField, TFrameResponse, TState>
{
    private const double OutcomeSeconds = 10;
    private const double AfterOutcomeSeconds = 1;

    private readonly ReactiveProperty<LoadingDisplay?> cover = new((LoadingDisplay?)null);

    protected abstract (string Title, string Message) LostConnection { get; }

    protected abstract SolvaneSceneArgsBase SceneAfterEnd { get; }

    protected abstract SolvaneSceneArgsBase SceneAfterAway { get; }

    protected override bool IsFinished => state.Value.Equals(States.Finished);

    public IObservable<Unit> AwayRequest() =>
        AskToGiveUpAsync(Term.Battle.GuildBattleRetirePopupTitle.GetTerm(), Term.Battle.GuildBattleRetirePopupBody.GetTerm(), Term.Battle.GuildBattleRetirePopupOkButton.GetTerm())
        .SelectMany(leaves => leaves
            ? guildService.AwayAsync().Do(static _ => LoadingDisplay.KeepPictureUntilCover()).SelectMany(_ => LeaveAsync(SceneAfterAway, isEndLeave: false))
            : Observable.ReturnUnit());

    /// <summary>Leads to the next screen, once.</summary>
    /// <param name="isEndLeave">The end has been shown behind a loading display, which the next screen takes over.</param>
    public IObservable<Unit> LeaveAsync(SolvaneSceneArgsBase nextSceneArgs, bool isEndLeave)
    {
        if (IsLeaving || IsFinished)
        {
            return Observable.ReturnUnit();
        }

        var isEndShown = IsClearOrGameOver.Value;
        IsLeaving = IsClearOrGameOver.Value = true;
        MarkFinished();
        if (isEndLeave && !isEndShown)
        {
            ShowCover();
        }

        return (isEndLeave ? cover.Where(static display => display is not null) : Observable.Return<LoadingDisplay?>(null)).Take(1).Do(display =>
        {
            nextSceneArgs.LoadingDisplay = display ?? nextSceneArgs.LoadingDisplay;
            DispatchTransitionAction(() => FindWayAndLeave(nextSceneArgs));
        }).ToUnit();
    }

    protected override void MarkFinished() => state.Value = States.Finished;

    /// <summary>Gives the scene to which the player can go, which may be another than was planned.</summary>
    protected virtual IObservable<SolvaneSceneArgsBase> FindWayAsync(SolvaneSceneArgsBase next) => Observable.Return(next);

    private void FindWayAndLeave(SolvaneSceneArgsBase next) => FindWayAsync(next)
        .Catch((Exception error) =>
        {
            logger.Exception(error);
            return Observable.Return(next);
        })
        .DefaultIfEmpty(next)
        .Subscribe(LeaveFor);

    private void EndBattle()
    {
        if (IsClearOrGameOver.Value)
        {
            return;
        }

        IsClearOrGameOver.Value = true;
        Pause(stopOperate: true, stopSkillReserve: true, stopSkillPrepare: true);
        On(
            PresentAsync(new GameClearEventArgs(), OutcomeSeconds).Do(_ => Finish()).SelectMany(static _ => Observable.Timer(AfterOutcomeSeconds)),
            _ => ShowCover());
    }

    /// <summary>The server may have sent the player on in the meantime.</summary>
    private void Finish()
    {
        if (!IsFinished)
        {
            state.Value = States.Finishing;
        }
    }

    private void ShowCover()
    {
        var display = LoadingDisplay.GetSceneChange();
        Run(display.Show().Do(_ => cover.Value = display));
    }
}
