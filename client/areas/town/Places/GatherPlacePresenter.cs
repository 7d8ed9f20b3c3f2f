using Solvane.Quorin.Areas.Gather.Scripts;
using Solvane.Quorin.Areas.MyTown.Scenes;
using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Animations;
using Solvane.Share.Responses.Gather;

namespace Solvane.Quorin.Areas.MyTown.Presenters;

/// <summary>One gathering place with its level, and the finds that lie around it.</summary>
public sealed class GatherPlacePresenter : SolvanePresenterBase<GatherPresenter>
{
    private const float BatchSeconds = 0.2f;

    /// <summary>The pointer rests for as long as it moves.</summary>
    private const float PointerSeconds = 1;

    /// <summary>Around the place, so that finds hide little of it.</summary>
    private static readonly Vector2[] spots =
    [
        new(0, 34), new(0, 86), new(2, 138), new(10, 188), new(232, 34), new(232, 86), new(230, 138), new(54, 148), new(98, 152), new(142, 152), new(186, 148), new(116, 8),
    ];

    private readonly Dictionary<long, GatheringItemPresenter> items = [];
    private readonly List<long> batch = [];
    private GatherPresenter town = null!;
    private SceneSharedParameters shared = null!;
    private (GatherModel Model, GatherPlaceResponse Place)? shown;
    private int stage;

    [Stored]
    private DynamicImage picture = null!;

    [Stored]
    private Panel itemPanel = null!;

    [Stored]
    private GatheringItemPresenter itemPresenter = null!;

    [Stored]
    private TextElement level = null!;

    [Stored]
    private Button infoButton = null!;

    [Stored]
    private LightBurst levelupAnimation = null!;

    /// <summary>They play on the level one after the other.</summary>
    [Stored]
    private EnlargeAnimation[] levelAnimations = [];

    /// <summary>A hand for the first lesson.</summary>
    [Stored]
    private UIElement pointer = null!;

    [Stored]
    public GatherId GatherId { get; set; }

    /// <summary>Where the pet stands when it works here.</summary>
    [Stored]
    public Button SupriPosition { get; set; } = null!;

    /// <summary>Seen while the pet is held over the place.</summary>
    [Stored]
    public UIElement SelectEffect { get; set; } = null!;

    public GatherPlaceResponse Info => town.Model.Value.GatherPlaces[GatherId].Value;

    public IEnumerable<GatheringItemPresenter> Items => items.Values;

    public override void Initialize(GatherPresenter argument, SceneSharedParameters sceneShared)
    {
        (town, shared) = (argument, sceneShared);
        town.Follow(model => model.GatherPlaces[GatherId]).Subscribe(ShowPlace).AddTo(LifetimeDisposables);
        infoButton.SubscribeClick(sceneShared.CanUserInput, () => ApplicationContext.Current.Tutorial!.IsGatherTutorialEnd
            ? NavigationService.Current.ShowPopupAsync(new GatherPlaceInfoPopUpSceneArgs(Info, town.Model.Value))
            : Observable.ReturnUnit()).AddTo(LifetimeDisposables);
    }

    /// <summary>A hand slides over the finds from left to right, again and again until nobody watches any more.</summary>
    public IObservable<Unit> PointAtFinds() => Observable.Defer(() =>
    {
        var (begin, width) = (Time.Now, GetComponent<UIElement>()!.RenderSize.Value.Width);
        pointer.ShowInPlace(true);
        return Observable.EveryUpdate()
            .Do(_ =>
            {
                var done = Math.Max(0, ((float)(Time.Now - begin) % (2 * PointerSeconds)) - PointerSeconds) / PointerSeconds;
                pointer.Transform.LocalPosition = pointer.Transform.LocalPosition with { X = width * ((0.8f * done) - 0.35f) };
            })
            .ToUnit()
            .Ensure(() => pointer.ShowInPlace(false));
    });

    /// <summary>Finds that are picked shortly after each other go to the server together.</summary>
    public void Pick(long stockId)
    {
        town.Model.Value.TutorialGatheredCount++;
        batch.Add(stockId);
        if (batch.Count == 1)
        {
            Observable.ReturnUnit().Delay(BatchSeconds).Subscribe(_ => Send()).AddTo(LifetimeDisposables);
        }
    }

    private void Send()
    {
        long[] ids = [.. batch];
        batch.Clear();
        town.Enqueue(
            () => town.Model.Value.Gathering(GatherId, ids, id => items.GetValueOrDefault(id).Alive()?.DisplayNewEffect())
                .SelectMany(recipes => IsAlive ? GatherModel.Announce(recipes, hasWait: false) : Observable.ReturnUnit()),
            () => Array.ForEach(ids, id => items.GetValueOrDefault(id).Alive()?.PutBack()));
    }

    private void ShowPlace(GatherPlaceResponse place)
    {
        level.Text = $"{place.Name} Lv{place.Level}";
        var before = shown is var (model, last) && model == town.Model.Value ? last : place;
        shown = (town.Model.Value, place);
        (before.Level == place.Level ? Observable.ReturnUnit() : LevelUp()).Subscribe(_ => SetGrownLevel(before, place)).AddTo(LifetimeDisposables);
        ShowPreGatheringItem(place.StockItems);
    }

    private IObservable<Unit> LevelUp()
    {
        SolvaneAudioPlayer.SE.Play("SE_1320");
        levelAnimations.Select(animation => Observable.Defer(() => animation.Play(level))).Concat().Subscribe().AddTo(LifetimeDisposables);
        return levelupAnimation.PlayAsync();
    }

    /// <summary>The place changes its look when the light of its new level has gone.</summary>
    private void SetGrownLevel(GatherPlaceResponse prev, GatherPlaceResponse current)
    {
        if (prev.GrownLevel != current.GrownLevel)
        {
            SolvaneAudioPlayer.SE.Play("SE_1321");
        }

        if (stage != Math.Max(1, current.GrownLevel))
        {
            stage = Math.Max(1, current.GrownLevel);
            picture.Bind(GatherMasterCache.AssetByGatherIdAndGrownLevel(GatherId, stage)!);
        }
    }

    /// <summary>Finds that stay keep their spots.</summary>
    private void ShowPreGatheringItem(PreGatheringItemResponse[] stock)
    {
        foreach (var id in items.Keys.Except(stock.Select(static item => item.StockId)).ToArray())
        {
            items.Remove(id, out var gone);
            gone!.Vanish();
        }

        foreach (var item in stock.Where(item => !items.ContainsKey(item.StockId)).Take(spots.Length - items.Count))
        {
            var cell = Enumerable.Range(0, spots.Length).Except(items.Values.Select(static view => view.Cell)).ToArray().SampleOne();
            var view = items[item.StockId] = itemPresenter.SceneObject.Copy(itemPanel.Transform).GetComponent<GatheringItemPresenter>()!;
            view.Cell = cell;
            view.GetComponent<UIElement>()!.Margin.Value = new(spots[cell].X + Chance.Range(-4, 4), spots[cell].Y + Chance.Range(-4, 4), 0, 0);
            view.Initialize((item, this), shared);
        }
    }
}
