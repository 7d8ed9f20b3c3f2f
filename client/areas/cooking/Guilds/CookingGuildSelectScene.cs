using Solvane.Quorin.Areas.Cooking.Presenters;
using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Guild.Scripts;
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

    private CookingPotChoiceResponse choice = null!;
    private Sprite? emblem;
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

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        if (didezuFace.Alive() is { } face)
        {
            face.Transform.LocalPosition = new(DidezuPosition.GetCenterWorldPosition(), 0);
            face.Transform.LocalScale = new(FaceSize, FaceSize, 1);
            face.SetActive(true);
        }

        return base.Enter(options);
    }

    public override IObservable<Unit> Leave(NavigationOptions options)
    {
        didezuFace.Alive()?.SetActive(false);
        return base.Leave(options);
    }

    protected override void InitializeCore()
    {
        foreach (var place in UnionGuildButtonPresenters.Prepend(MyGuildButtonPresenter))
        {
            place.Initialize(() => Args.Model, SceneShared);
        }

        RegisterAsDefaultCancelButton(CloseButton, static () => CloseAsync(true));
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Args.Model.GetPotChoiceResponse().Do(reply => choice = reply).SelectMany(_ => Observable.WhenAll(
        CookingAssets.UnionEmblemAsync().Do(picture => emblem = picture).ToUnit(),
        didezuFace is null ? Args.Model.LoadDidezuFaceFigure(DidezuFigureRoot, FaceOrder, SortingLayer.PopupUI).Do(face => didezuFace = face).ToUnit() : Observable.ReturnUnit()));

    protected override void Fill(CookingGuildSelectSceneArgs args)
    {
        PotRewardGauge.Initialize(args.Model.PotRewardGaugeValue, SceneShared);
        OnReturn();
    }

    protected override void OnReturn()
    {
        var own = Args.Model.MyGuildId;
        CookingPotResponse[] others = Array.FindAll(choice.Pots, pot => pot.GuildId != own);
        MyGuildButtonPresenter.UpdateInfo(Array.Find(choice.Pots, pot => pot.GuildId == own), emblem);
        for (var i = 0; i < UnionGuildButtonPresenters.Length; i++)
        {
            UnionGuildButtonPresenters[i].UpdateInfo(others.ElementAtOrDefault(i), emblem);
        }

        (GuildPointText.Text, UnionPointText.Text) = ($"{choice.GuildCookingMaterialNum} 個", $"{choice.UnionCookingMaterialNum} 個");
    }
}

/// <summary>A guild's pot, or a free place in the union.</summary>
public sealed class CookingGuildSelectButtonPresenter : SolvanePresenterBase<Func<CookingModel>>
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
    public ImageElement GuildRankImage { get; set; } = null!;

    [Stored]
    public GuildRankIconSpriteSelector GuildRankIcons { get; set; } = null!;

    /// <summary>One for each category. Those are seen that are in the pot.</summary>
    [Stored]
    public UIElement[] Contents { get; set; } = [];

    [Stored]
    public Sprite GuildBgSprite { get; set; } = null!;

    [Stored]
    public Sprite UnionBgSprite { get; set; } = null!;

    /// <param name="argument">The popup stays loaded, and is opened again with another.</param>
    public override void Initialize(Func<CookingModel> argument, SceneSharedParameters sceneShared)
    {
        model = argument;
        Button.SubscribeClick(sceneShared.CanUserInput, () => pot is null ? FindAlly() : GoTo(pot.GuildId)).AddTo(LifetimeDisposables);
    }

    /// <param name="emblem">Marks a place that no guild has taken.</param>
    public void UpdateInfo(CookingPotResponse? pot, Sprite? emblem)
    {
        (this.pot, UnionIconImage.Sprite) = (pot, emblem);
        BackgroundImage.Sprite = pot is null ? UnionBgSprite : GuildBgSprite;
        NamePanel.ShowInPlace(pot is not null);
        GuildPanel.ShowInPlace(pot is not null);
        UnionPanel.ShowInPlace(pot is null);
        if (pot is not null)
        {
            (NameText.Text, LevelText.Text) = (pot.GuildName, $"Lv{pot.Level}");
            NeedNumText.Text = $"{pot.RequiredMaterialNum - pot.PotMaterials.Sum(static stack => stack.Num)}個";
            GuildRankImage.Sprite = GuildRankIcons.GetIconByRank(model().Members.Find(member => member.GuildId == pot.GuildId)?.GuildRank ?? default);
            foreach (var (content, category) in Contents.Zip(Enum.GetValues<CookingMaterialCategory>()))
            {
                content.Show(pot.PotMaterials.Any(stack => stack.Category == category && stack.Num > 0));
            }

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
