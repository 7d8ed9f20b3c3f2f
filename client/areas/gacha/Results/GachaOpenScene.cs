using System.Collections;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

public sealed class GachaOpenSceneArgsFromGachaScene(GachaResultResponse result, GachaAdditionalResults gachaAdditionalResult)
    : GachaResultSceneArgsBase(SceneNames.GachaOpen, result, gachaAdditionalResult);

/// <summary>The one character whom a draw has brought.</summary>
public sealed class GachaOpenScene : GachaResultSceneBase
{
    private const float SecondsBeforeExcess = 3;

    [Stored]
    public CharacterEntrance Entrance { get; set; } = null!;

    private GachaDrawResultResponse Drawn => Args.Result.Results[0];

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival != Arrival.Anew
        ? Observable.ReturnUnit()
        : SpectacleTheater.Current.RegisterCharacterAsync(Drawn.SolvaneObject.ObjectId, withEffect: true, isLocked: false).SelectMany(_ => base.ArriveAsync(arrival));

    protected override IEnumerator Present()
    {
        WhitePanel.FadeAway().Subscribe().AddTo(LifetimeDisposables);
        yield return Entrance.EnterAsync(Drawn).ToWait();
        if (HasExcessRewards)
        {
            yield return Wait.Seconds(SecondsBeforeExcess);
            yield return ShowExcessRewards();
        }
    }

    protected override IObservable<Unit> NavigateNext() => NavigationService.Current.NavigateAsync(
        GachaCharacterDetailSceneArgs.CreateOwnCharacterStatus(Drawn.SolvaneObject.ObjectId, Args.GachaAdditionalResult), SceneStackOperation.None);
}
