/*
 * Shows one accessory of a list in full and offers it as the base of a mix. Fill hands the
 * accessory and the list to the detail presenter. Whenever that presenter's model becomes an
 * AccessoryDetailInfo, the subscription made in InitializeCore finds its thumbnail, stores the
 * accessory in shown and decides on the buttons. Both buttons run Choose, which opens the material
 * scene for shown.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryMixBaseDetailSceneArgs(Accessory accessory, AccessoryThumbnail[] thumbnails) : SolvaneSceneArgsBase(SceneNames.AccessoryMixBaseDetail)
{
    public Accessory Accessory => accessory;

    public AccessoryThumbnail[] Thumbnails => thumbnails;
}

/// <summary>An accessory in full, before the player chooses it for a mix.</summary>
public sealed class AccessoryMixBaseDetailScene : CrafterSceneBase
{
    /// <summary>
    /// Follows the presenter's model, so it can differ from Args.Accessory. It is null until the
    /// first detail info has come.
    /// </summary>
    private Accessory shown = null!;

    [Stored]
    public AccessoryDetailInfoPresenter AccessoryDetailInfoPresenter { get; set; } = null!;

    [Stored]
    public Button SubmitNormal { get; set; } = null!;

    [Stored]
    public Button SubmitLimitbreak { get; set; } = null!;

    private AccessoryMixBaseDetailSceneArgs Args => (AccessoryMixBaseDetailSceneArgs)RawArg!;

    protected override void InitializeCore()
    {
        AccessoryDetailInfoPresenter.Initialize(Unit.Default, SceneShared);
        AccessoryDetailInfoPresenter.Model.OfType<AccessoryDetailInfo>().Subscribe(info =>
        {
            // First throws where no thumbnail has the id, so whatever the presenter shows must be
            // among Args.Thumbnails.
            var thum = Args.Thumbnails.First(thum => thum.UserAccessoryId == info.UserAccessoryId);
            shown = thum.Accessory.Value;
            // At most one of the two buttons shows. A filtered thumbnail gets neither, nor does an
            // accessory whose MixType is LimitBroken.
            SubmitNormal.Show(!thum.IsFiltered.Value && shown.MixType == AccessoryMixType.Mix);
            SubmitLimitbreak.Show(!thum.IsFiltered.Value && shown.MixType == AccessoryMixType.LimitBreak);
        }).AddTo(LifetimeDisposables);
        BindClick(SubmitNormal, Choose);
        BindClick(SubmitLimitbreak, Choose);
    }

    protected override void Fill(Arrival arrival)
    {
        AccessoryDetailInfoPresenter.ShowAccessory(new(Args.Accessory, AccessoryDetailType.Mix), Args.Thumbnails);
    }

    /// <summary>The way back from the mix leads to the list.</summary>
    private IObservable<Unit> Choose() => NavigationService.Current.NavigateAsync(new AccessoryMixMaterialSelectSceneArgs(shown), SceneStackOperation.None);
}
