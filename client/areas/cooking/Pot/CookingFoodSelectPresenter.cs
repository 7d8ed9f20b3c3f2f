using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Cooking.Presenters;

/// <summary>From here the player throws materials into the pot, ordinary or rare ones.</summary>
public sealed class CookingFoodSelectPresenter : SolvanePresenterBase<CookingModel>
{
    [Stored]
    public CookingFoodSelectButtonPresenter[] Buttons { get; set; } = [];

    [Stored]
    public CookingMaterialPotCountPresenter[] CountPresenters { get; set; } = [];

    [Stored]
    public Button ChangeGradeButton { get; set; } = null!;

    [Stored]
    public TabElementPresenter ChangeGradeNormalTab { get; set; } = null!;

    [Stored]
    public TabElementPresenter ChangeGradeRareTab { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    /// <summary>Tells of food that doesn't go into this pot.</summary>
    [Stored]
    public TextElement OtherFoodText { get; set; } = null!;

    public UIElement UIElement => field ??= GetComponent<UIElement>()!;

    public override void Initialize(CookingModel argument, SceneSharedParameters sceneShared)
    {
        Array.ForEach(Buttons, button => button.Initialize(argument, sceneShared));
        Array.ForEach(CountPresenters, row => row.Initialize(argument, sceneShared));
        new CompositeDisposable(
            argument.IsFoodSelect.SubscribeToShowInPlace(UIElement),
            argument.SelectedRank.Subscribe(rank =>
            {
                ChangeGradeNormalTab.SwichState(rank == CookingRank.N);
                ChangeGradeRareTab.SwichState(rank == CookingRank.R);
            }),
            argument.IsUnion.Select(isUnion => argument.CategorizedUserMaterials
                    .Where(kind => kind.Key.ForUnion != isUnion)
                    .Select(static kind => kind.Value.Num)
                    .CombineLatest(counts => counts.Sum() is > 0 and var count ? $"另有{(isUnion ? "公會" : "聯盟")}食材 {count:#,0}個" : ""))
                .Switch()
                .SubscribeToText(OtherFoodText),
            ChangeGradeButton.SubscribeTap(sceneShared.CanUserInput, () => argument.SelectedRank.Value = argument.SelectedRank.Value == CookingRank.N ? CookingRank.R : CookingRank.N),
            CloseButton.SubscribeTap(sceneShared.CanUserInput, () => argument.IsFoodSelect.Value = false)).AddTo(LifetimeDisposables);
    }
}

/// <summary>Throws a material of one category, and one after another while it is held.</summary>
public sealed class CookingFoodSelectButtonPresenter : SolvanePresenterBase<CookingModel>
{
    private const double RepeatSeconds = 0.2;

    private readonly SerialDisposable pointerDownDisposable = new();

    [Stored]
    public CookingMaterialCategory Category { get; set; }

    [Stored]
    public ObservableLongPointerDownTrigger SelectButton { get; set; } = null!;

    [Stored]
    public TextElement HasNumText { get; set; } = null!;

    /// <summary>Only for rare materials.</summary>
    [Stored]
    public TextElement RankText { get; set; } = null!;

    [Stored]
    public ImageElement EffectImage { get; set; } = null!;

    [Stored]
    public ImagePanel LackTag { get; set; } = null!;

    public override void Initialize(CookingModel argument, SceneSharedParameters sceneShared)
    {
        pointerDownDisposable.AddTo(argument.Disposable);
        var (clicks, wasWanted) = (new ClickRun(), false);
        new CompositeDisposable(
            SelectButton.OnPointerClickAsObservable().Where(_ => IsMeant()).SubscribeWithCondition(sceneShared.CanUserInput, _ => PutIn(argument)),
            SelectButton.OnLongPointerDownAsObservable().Subscribe(_ =>
                pointerDownDisposable.Disposable = Observable.Interval(RepeatSeconds).Subscribe(_ => PutIn(argument).Subscribe().AddTo(argument.Disposable))),
            Observable.Merge(
                SelectButton.OnPointerUpAsObservable().ToUnit(),
                argument.CanAutoNavigate.Where(static isFree => !isFree).ToUnit(),
                argument.IsFoodSelect.ToUnit(),
                argument.SelectedRank.ToUnit(),
                argument.StopAutoPutInSubject).Subscribe(_ => pointerDownDisposable.Disposable = null),
            argument.SelectedRank.Select(static rank => rank != CookingRank.N).Subscribe(isRare =>
            {
                RankText.Show(isRare);
                EffectImage.ShowInPlace(isRare);
            }),
            argument.SelectedRank.CombineLatest(argument.IsUnion, (rank, isUnion) => (Rank: rank, Held: argument.CategorizedUserMaterials[(Category, rank, isUnion)]))
                .Select(static choice => choice.Held.Num.Select(count => (count, choice.Rank)))
                .Switch()
                .Subscribe(shown => ShowCount(shown.count, shown.Rank))).AddTo(LifetimeDisposables);

        // The first half of a double-click may have put in the last piece that was wanted.
        bool IsMeant()
        {
            var (isOtherHalf, before) = (clicks.TakeOtherHalf(), wasWanted);
            wasWanted = argument.PotMaterials[Category] is var kind && kind.NeedNum.Value > kind.Total;
            return !isOtherHalf || !before || wasWanted;
        }
    }

    protected override void OnComponentDisabled()
    {
        base.OnComponentDisabled();
        pointerDownDisposable.Disposable = null;
    }

    private void ShowCount(int count, CookingRank rank)
    {
        HasNumText.Text = $"{count}";
        HasNumText.Source!.Color = count < 1 ? SolvaneColor.UIFontColor.Warning : rank == CookingRank.N ? SolvaneColor.UIFontColor.Normal : SolvaneColor.UIFontColor.Emphasis1;
        LackTag.ShowInPlace(count <= 0);
    }

    private IObservable<Unit> PutIn(CookingModel model)
    {
        SolvaneAudioPlayer.SE.Play("EventSe_Nabe_0001");
        return model.PutInMaterial(Category);
    }
}
