using System.Collections;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Gacha.Presenters;
using Solvane.Quorin.Areas.Gacha.Scripts;
using Solvane.Quorin.Features.Spectacle.Theater;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Gacha;

namespace Solvane.Quorin.Areas.Gacha.Scenes;

using Status = GachaOpenMultiUnit.GachaOpenMultiUnitStatus;

public sealed class GachaOpenMultiSceneArgs(GachaResultResponse result, GachaAdditionalResults gachaAdditionalResult)
    : GachaResultSceneArgsBase(SceneNames.GachaOpenMulti, result, gachaAdditionalResult);

/// <summary>The results of several draws. Their lanterns open one by one, and who is new steps forward.</summary>
public sealed class GachaOpenMultiScene : GachaResultSceneBase
{
    private const int UnitsPerSide = 5;
    private const float MoveSeconds = 0.7f;
    private const float AppearSeconds = 0.05f;

    private readonly ReactiveCollection<GachaOpenMultiUnit> left = [];
    private readonly ReactiveCollection<GachaOpenMultiUnit> right = [];
    private GachaOpenMultiUnit[] units = [];

    [Stored]
    public GachaOpenMultiUnitCollectionPresenter LeftItemsPresenter { get; set; } = null!;

    [Stored]
    public GachaOpenMultiUnitCollectionPresenter RightItemsPresenter { get; set; } = null!;

    [Stored]
    public CharacterEntrance Entrance { get; set; } = null!;

    /// <summary>Sends a character off again.</summary>
    [Stored]
    public Button NextStepButton { get; set; } = null!;

    /// <summary>Lies behind a character who steps forward.</summary>
    [Stored]
    public UIElement BlackPanel { get; set; } = null!;

    [Stored]
    public CampAnimationBase HeaderFooterPanel { get; set; } = null!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        LeftItemsPresenter.Initialize(left, SceneShared);
        RightItemsPresenter.Initialize(right, SceneShared);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival)
    {
        if (arrival != Arrival.Anew)
        {
            return Observable.ReturnUnit();
        }

        units = [.. Args.Result.Results.OrderBy(static result => result.No).Take(2 * UnitsPerSide).Select(result => new GachaOpenMultiUnit(result, Args.Result.GachaId, MoveSeconds))];
        return SpectacleTheater.Current
            .RegisterCharactersAsync(units.Where(static unit => unit.StepsForward).Select(static unit => unit.Object.ObjectId).Distinct(), withEffect: true, isLocked: false)
            .SelectMany(_ => base.ArriveAsync(arrival));
    }

    protected override void ShowResults()
    {
        left.ReplaceAll([.. units.Take(UnitsPerSide).Reverse()]);
        right.ReplaceAll([.. units.Skip(UnitsPerSide).Reverse()]);
        RightItemsPresenter.Show(units.Length > UnitsPerSide);
    }

    protected override IEnumerator Present()
    {
        yield return WhitePanel.FadeAway().ToWait();
        foreach (var unit in units)
        {
            unit.UpdateStatus(Status.BoxAppear);
            yield return Wait.Seconds(AppearSeconds);
        }

        yield return AllReach(Status.BoxAppeared);
        foreach (var unit in units)
        {
            yield return unit.Pass(Status.BoxOpen, Status.BoxOpened);
            if (unit.StepsForward)
            {
                yield return StepForward(unit.GachaDrawResult);
            }

            yield return unit.Pass(Status.BoxAfterOpen, Status.BoxOpened);
            if (unit.GachaDrawResult.IsFirstGet)
            {
                UpdateStatus(units.Where(static other => other.GachaDrawResult.IsFirstGet && other.Status.Value == Status.BoxOpened), Status.BoxOpenSync);
            }
        }

        yield return AllReach(Status.BoxOpened);
        UpdateStatus(units, Status.BoxMove);
        HeaderFooterPanel.Show(true);
        yield return HeaderFooterPanel.Play().ToWait();
        yield return AllReach(Status.BoxMoved);
        yield return ShowExcessRewards();
        UpdateStatus(units, Status.Finished);
    }

    protected override void ForceOpenedLayout() => UpdateStatus(units, Status.ForcedEnd);

    protected override IObservable<Unit> NavigateNext() => Args.Result.UnreadLotteryOmake is { LotteryOmakeInfos.Length: > 0 } lottery
        ? NavigationService.Current.NavigateAsync(new GachaLotteryOmakeSceneArgs(lottery, Args.GachaAdditionalResult), SceneStackOperation.None)
        : base.NavigateNext();

    private static void UpdateStatus(IEnumerable<GachaOpenMultiUnit> chosen, Status status) => Array.ForEach([.. chosen], unit => unit.UpdateStatus(status));

    private Wait AllReach(Status status) => Wait.Until(() => Array.TrueForAll(units, unit => unit.Status.Value == status));

    private IEnumerator StepForward(GachaDrawResultResponse result)
    {
        BlackPanel.Show(true);
        yield return Entrance.EnterAsync(result).ToWait();
        yield return NextStepButton.AwaitTap(CanUserInput);
        yield return Entrance.LeaveAsync().ToWait();
        BlackPanel.Show(false);
    }
}
