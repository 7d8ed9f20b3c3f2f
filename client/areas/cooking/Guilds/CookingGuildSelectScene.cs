using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Scenes;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Quorin.Features.UI.Loadings;
using Solvane.Share.Responses.Cooking;

namespace Solvane.Quorin.Areas.Cooking.Scenes;

public sealed class CookingGuildSelectSceneArgs(CookingModel model) : PopupSceneArgsBase(SceneNames.CookingGuildSelect)
{
    public CookingModel Model => model;
}

/// <summary>The pots of the guild and its allies. The player goes to the one that they tap.</summary>
public sealed class CookingGuildSelectScene : ArgumentPopupSceneBase<CookingGuildSelectSceneArgs>
{
    private const int FaceOrder = 2000;
    private const float FaceSize = 0.35f;

    private SceneObject? didezuFace;

    [Stored]
    public CookingGuildSelectButtonPresenter MyGuildButtonPresenter { get; set; } = null!;

    [Stored]
    public CookingGuildSelectButtonPresenter[] UnionGuildButtonPresenters { get; set; } = [];

    [Stored]
    public TextElement GuildPointText { get; set; } = null!;

    [Stored]
    public TextElement UnionPointText { get; set; } = null!;

    [Stored]
    public ImageGaugePresenter PotRewardGauge { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    [Stored]
    public Transform DidezuFigureRoot { get; set; } = null!;

    [Stored]
    public RectTransform DidezuPosition { get; set; } = null!;

    public override IObservable<Unit> PrepareAsync() => base.PrepareAsync()
        .SelectMany(_ => Observable.WhenAll(
            CookingAssets.UnionEmblemAsync().Do(InitializePlaces).ToUnit(),
            Args.Model.LoadDidezuFaceFigure(DidezuFigureRoot, FaceOrder, SortingLayer.PopupUI).Do(face => didezuFace = face).ToUnit()))
        .SelectMany(_ => BeginAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) => base.AdaptAsync(stayVisible, options).SelectMany(_ => BeginAsync());

    public override IObservable<Unit> Enter(bool stayVisible, NavigationOptions options)
    {
        if (didezuFace.Alive() is { } face)
        {
            face.Transform.LocalPosition = new(DidezuPosition.GetCenterWorldPosition(), 0);
            face.Transform.LocalScale = new(FaceSize, FaceSize, 1);
            face.SetActive(true);
        }

        return base.Enter(stayVisible, options);
    }

    public override IObservable<Unit> Leave(bool stayVisible, NavigationOptions options)
    {
        didezuFace.Alive()?.SetActive(false);
        return base.Leave(stayVisible, options);
    }

    public void UpdateInfo(CookingPotChoiceResponse response)
    {
        var own = Args.Model.MyGuildId;
        CookingPotResponse[] others = Array.FindAll(response.Pots, pot => pot.GuildId != own);
        MyGuildButtonPresenter.UpdateInfo(Array.Find(response.Pots, pot => pot.GuildId == own));
        for (var i = 0; i < UnionGuildButtonPresenters.Length; i++)
        {
            UnionGuildButtonPresenters[i].UpdateInfo(others.ElementAtOrDefault(i));
        }

        (GuildPointText.Text, UnionPointText.Text) = ($"{response.GuildCookingMaterialNum} 個", $"{response.UnionCookingMaterialNum} 個");
    }

    protected override void InitializeCore()
    {
        PotRewardGauge.Initialize(Args.Model.PotRewardGaugeValue, SceneShared);
        RegisterAsDefaultCancelButton(CloseButton, static () => CloseAsync(true));
    }

    protected override void Fill(CookingGuildSelectSceneArgs args)
    {
    }

    private IObservable<Unit> BeginAsync() => Args.Model.GetPotChoiceResponse().Do(UpdateInfo).ToUnit();

    private void InitializePlaces(Sprite? emblem)
    {
        foreach (var place in UnionGuildButtonPresenters.Prepend(MyGuildButtonPresenter))
        {
            place.Initialize(new(() => Args.Model, emblem), SceneShared);
        }
    }
}

/// <param name="Model">The popup stays loaded, and is opened again with another.</param>
/// <param name="UnionIconSprite">Marks a place that no guild has taken.</param>
public sealed record CookingGuildSelectButtonPresenterArgs(Func<CookingModel> Model, Sprite? UnionIconSprite);

/// <summary>A guild's pot, or a free place in the union.</summary>
public sealed class CookingGuildSelectButtonPresenter : SolvanePresenterBase<CookingGuildSelectButtonPresenterArgs>
{
    private Func<CookingModel> model = null!;
    private CookingPotResponse? pot;

    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement LevelText { get; set; } = null!;

    [Stored]
    public TextElement NeedNumText { get; set; } = null!;

    [Stored]
    public UIElement NamePanel { get; set; } = null!;

    [Stored]
    public UIElement GuildPanel { get; set; } = null!;

    [Stored]
    public UIElement UnionPanel { get; set; } = null!;

    [Stored]
    public CookingPotImagePresenter PotImage { get; set; } = null!;

    [Stored]
    public ImagePanel BackgroundImage { get; set; } = null!;

    [Stored]
    public ImageElement UnionIconImage { get; set; } = null!;

    [Stored]
    public Sprite GuildBgSprite { get; set; } = null!;

    [Stored]
    public Sprite UnionBgSprite { get; set; } = null!;

    public override void Initialize(CookingGuildSelectButtonPresenterArgs argument, SceneSharedParameters sceneShared)
    {
        (model, UnionIconImage.Sprite) = (argument.Model, argument.UnionIconSprite);
        Button.SubscribeClick(sceneShared.CanUserInput, () => pot is null ? FindAlly() : GoTo(pot.GuildId)).AddTo(LifetimeDisposables);
    }

    public void UpdateInfo(CookingPotResponse? pot)
    {
        this.pot = pot;
        BackgroundImage.Sprite = pot is null ? UnionBgSprite : GuildBgSprite;
        NamePanel.ShowInPlace(pot is not null);
        GuildPanel.ShowInPlace(pot is not null);
        UnionPanel.ShowInPlace(pot is null);
        if (pot is not null)
        {
            (NameText.Text, LevelText.Text) = (pot.GuildName, $"{pot.Level}");
            NeedNumText.Text = $"{pot.RequiredMaterialNum - pot.PotMaterials.Sum(static stack => stack.Num)}個";
            PotImage.UpdateAllImage(pot.Type, pot.JewelNum).Subscribe().AddTo(LifetimeDisposables);
        }
    }

    private IObservable<Unit> FindAlly() => model().MyGuild.Union is { Value: not null } union
        ? NavigationService.Current.NavigateAsync(new GuildUnionInfomationSceneArgs { GuildUnion = union }, SceneStackOperation.Push)
        : GuildUnionModel.NavigateGuildUnion(SceneStackOperation.Push);

    /// <summary>The loading display goes away however it ends.</summary>
    private IObservable<Unit> GoTo(long guildId)
    {
        var kitchen = model();
        return LoadingDisplay.GetSceneChange().During(() => kitchen.ChangePotGuild(guildId)
            .SelectMany(_ => kitchen.UpdateResidentMemberAvatars())
            .SelectMany(static _ => NavigationService.Current.NavigateBackAsync(true))
            .ToUnit());
    }
}
