using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Responses.Gather;
using Solvane.Share.Responses.SolvaneObject;

namespace Solvane.Quorin.Areas.MyTown.Presenters;

/// <summary>A place with its level, and a gauge that runs through all it has gained.</summary>
public sealed class GatherExpGrownUpPresenter : SolvanePresenterBase<Unit>
{
    private const int PercentPerFrame = 3;

    [Stored]
    private DynamicImage gatherPlaceIcon = null!;

    [Stored]
    private TextElement gatherNameLvCaption = null!;

    [Stored]
    private GaugeAnimationPresenter gauge = null!;

    [Stored]
    private LightBurst levelUp = null!;

    /// <summary>What the place still lacks for its next level.</summary>
    [Stored]
    public TextElement Exp { get; set; } = null!;

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => gauge.Initialize(Unit.Default, sceneShared);

    public void ShowAtRest(GatherPlaceResponse place)
    {
        var percentage = place.RequireExp == 0 ? 100 : (int)((place.RequireExp - place.RemainExpForNextLevel) * 100 / place.RequireExp);
        var rest = new GatherExpResultResponse
        {
            BeforeLevel = place.Level, Afterlevel = place.Level, BeforePercentage = percentage, AfterPercentage = percentage, RemainNextExp = place.RemainExpForNextLevel, GrownLevel = place.GrownLevel,
        };
        ShowGrowth(place.GatherId, rest);
    }

    /// <summary>Several gains run as one, from the lowest beginning to the highest end.</summary>
    public void ShowGrowth(GatherId id, params GatherExpResultResponse[] gains)
    {
        var (first, last) = (gains.MinBy(static gain => gain.BeforeExp)!, gains.MaxBy(static gain => gain.AfterExp)!);
        gatherPlaceIcon.Bind(GatherMasterCache.AssetByGatherIdAndGrownLevel(id, Math.Max(1, last.GrownLevel))!);
        (gatherNameLvCaption.Text, gatherNameLvCaption.Source!.Color) = ($"{GatherMasterCache.ByGatherId[id].Name} Lv{last.Afterlevel}", GatherModel.GatherColor(id));
        Exp.Text = Term.Gather.NextLevel.GetTermFormat(last.RemainNextExp);
        gauge.AnimationArgs.Value = new()
        {
            BeginPercentage = first.BeforePercentage,
            EndPercentage = last.AfterPercentage,
            LoopCount = last.Afterlevel - first.BeforeLevel + 1,
            AdditionalValue = PercentPerFrame,
            OnMaxGauge = () => Observable.ReturnUnit().Do(_ => levelUp.PlayAsync().Subscribe().AddTo(LifetimeDisposables)),
        };
    }
}

/// <summary>The icons of materials; each tells more when it is held.</summary>
public sealed class FindListPresenter : SolvanePresenterBase<Unit>
{
    private readonly ReactiveCollection<ISolvaneObject> finds = [];

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => GetComponent<SolvaneObjectIconCollectionPresenter>()!.Initialize(finds, sceneShared);

    /// <summary>One icon for each find, in their order.</summary>
    public void ShowFinds(IEnumerable<SolvaneObjectResponse> records) => finds.ReplaceAll([.. records.Select(SolvaneObjectBase.Create)]);
}
