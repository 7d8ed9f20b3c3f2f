using Solvane.Quorin.Data.Accessory;
using Solvane.Quorin.Data.Gather;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Loading;
using Solvane.Share.Responses.Gather;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.MyTown.Presenters;

/// <summary>A find that waits to be picked. Under a finger, or a pressed pointer that sweeps over it, it jumps up and shows what it is.</summary>
public sealed class GatheringItemPresenter : SolvanePresenterBase<(PreGatheringItemResponse Item, GatherPlacePresenter Place)>, IPointerDownHandler, IPointerEnterHandler
{
    private const float DropSeconds = 1.1f;
    private const float JumpHeight = 60;

    private readonly SerialDisposable drop = new();
    private PreGatheringItemResponse item = null!;
    private GatherPlacePresenter place = null!;
    private SceneSharedParameters shared = null!;

    [Stored]
    private DynamicImage icon = null!;

    /// <summary>Holds the icon and its marks.</summary>
    [Stored]
    private CanvasGroup body = null!;

    [Stored]
    private SceneObject petMark = null!;

    [Stored]
    private SceneObject criticalMark = null!;

    [Stored]
    private SceneObject newMark = null!;

    /// <summary>Its spot among those of the place.</summary>
    public int Cell { get; set; }

    public bool IsPicked { get; private set; }

    public override void Initialize((PreGatheringItemResponse Item, GatherPlacePresenter Place) argument, SceneSharedParameters sceneShared)
    {
        ((item, place), shared) = (argument, sceneShared);
        drop.AddTo(LifetimeDisposables);
        PutBack();
    }

    public void OnPointerDown(PointerEventData data) => Pick();

    /// <summary>A hand may come sliding from anywhere.</summary>
    public void OnPointerEnter(PointerEventData data)
    {
        if (Input.Touches.Length > 0)
        {
            Pick();
        }
    }

    public void DisplayNewEffect() => newMark.SetActive(true);

    /// <summary>Lies there again, as if nobody had touched it.</summary>
    public void PutBack()
    {
        drop.Disposable = null;
        (IsPicked, body.Alpha, body.Transform.LocalPosition) = (false, 1, Vector3.Zero);
        GetComponent<Graphic>()!.RaycastTarget = true;
        icon.Bind(IconResources.GetIconSpriteAsync(GatherPreIconMasterCache.ByPreIconId[item.PreIconId]));
        petMark.SetActive(item.IsCrystalUse);
        criticalMark.SetActive(false);
        newMark.SetActive(false);
    }

    /// <summary>Goes once its jump is over.</summary>
    public void Vanish() => Observable.ReturnUnit().Delay(IsPicked ? DropSeconds : 0).Subscribe(_ => Destroy(SceneObject)).AddTo(LifetimeDisposables);

    private void Pick()
    {
        if (IsPicked || !shared.CanUserInput.Value)
        {
            return;
        }

        IsPicked = true;
        GetComponent<Graphic>()!.RaycastTarget = false;
        icon.Bind(IconResources.GetIconWithoutFrameSpriteAsync(AccessoryMaterialMasterCache.ByAccessoryMaterialId[item.ObjectId]));
        petMark.SetActive(false);
        criticalMark.SetActive(item.IsCritical);
        SolvaneAudioPlayer.SE.Play(item.IsCritical ? "SE_1304" : "SE_1303");
        drop.Disposable = ObservableEasing.EaseOutCubic(DropSeconds)
            .Subscribe(done => (body.Transform.LocalPosition, body.Alpha) = (new(0, JumpHeight * done, 0), Math.Min(1, 40 * (1 - done))));
        place.Pick(item.StockId);
    }
}
