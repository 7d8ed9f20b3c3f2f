using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <param name="isViewDetail">The crafter introduces himself before the player is asked.</param>
public sealed class CrafterChangeConfirmSceneArgs(Crafter currentCrafter, Crafter targetCrafter, bool isViewDetail) : PopupSceneArgsBase(SceneNames.CrafterChangeConfirm)
{
    public Crafter CurrentCrafter { get; set; } = currentCrafter;

    public Crafter TargetCrafter => targetCrafter;

    public bool IsViewDetail => isViewDetail;
}

/// <summary>Introduces a crafter, and asks whether to change to him.</summary>
public sealed class CrafterChangeConfirmScene : ArgumentPopupSceneBase<CrafterChangeConfirmSceneArgs>
{
    private bool isViewDetail;

    [Stored]
    public CrafterChangeDetailPresenter CrafterChangeDetailPresenter { get; set; } = null!;

    [Stored]
    public CrafterChangeConfirmPresenter CrafterChangeConfirmPresenter { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    protected override void InitializeCore()
    {
        BindClick(Submit, GoOn);
        RegisterAsDefaultCancelButton(Cancel);
    }

    /// <summary>Who comes back may have bought a book.</summary>
    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => arrival == Arrival.Back
        ? CrafterChange.CreateAsync().Do(change => Args.CurrentCrafter = change.ActiveCrafter).ToUnit()
        : AssetDefinitions.Get<Sprite>($"crafterchangedetail/nav_baloon_{(int)Args.TargetCrafter.CraftCategory}").LoadAsync()
            .Do(picture => CrafterChangeDetailPresenter.NaviImage.Sprite = picture).ToUnit();

    protected override void Fill(CrafterChangeConfirmSceneArgs args)
    {
        OnReturn();
        Turn(args.IsViewDetail);
    }

    protected override void OnReturn()
    {
        Submit.Interactable = Args.CurrentCrafter.CanChangeTo(Args.TargetCrafter);
        CrafterChangeDetailPresenter.Introduce(Args.TargetCrafter, costsBook: Submit.Interactable && Args.CurrentCrafter.ChangeCostsBook);
        CrafterChangeConfirmPresenter.Compare(Args.CurrentCrafter, Args.TargetCrafter);
    }

    private IObservable<Unit> GoOn() => !isViewDetail ? Crafter.ChangeCrafter(Args.TargetCrafter.CraftCategory)
        : Args.CurrentCrafter.LacksBook ? NavigationService.Current.NavigateAsync(new CrafterShopLinkSceneArgs(), keepCurrentScene: true)
        : SceneShared.TriggerBroker.Publish(PopupHide).Do(_ => Turn(toDetail: false)).SelectMany(_ => SceneShared.TriggerBroker.Publish(PopupShow));

    private void Turn(bool toDetail)
    {
        CrafterChangeDetailPresenter.Show(isViewDetail = toDetail);
        CrafterChangeConfirmPresenter.Show(!toDetail);
    }
}
