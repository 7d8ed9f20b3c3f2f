/*
 * Shows the stage's render texture on its own canvas, either behind a screen's panels or large in
 * front of them. Initialize wires the buttons and the view; from then on a change of the view's
 * IsFront starts ZoomInAsync or ZoomOutAsync. Those set visibility and sorting order at once and
 * return the camera's animation. The close button doesn't zoom by itself: it sets IsFront to
 * false, and the subscription does the rest.
 */
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Gacha.Presenters.GachaCharacterDetail;
using Solvane.Quorin.Features.Spectacle;
using Solvane.Quorin.Features.Spectacle.Theater;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>Shows the stage on a canvas of its own, and zooms it.</summary>
public sealed class CharacterDetailSpectacleTheaterCanvasPresenter : SolvanePresenterBase<CharacterDetailSpectacleTheaterCanvas>
{
    private static readonly Rect zoomedIn = new(0, 0, 1, 1);
    /// <summary>
    /// The offset 0.255 and the height 0.745 add up to 1, so the area keeps the full width and ends
    /// flush with the far edge.
    /// </summary>
    private static readonly Rect zoomedOut = new(0, 0.255f, 1, 0.745f);

    [Stored]
    public CharacterAdditionalInfomationPresenter CharacterAdditionalInfomationPresenter { get; set; } = null!;

    [Stored]
    public Canvas OwnCanvas { get; set; } = null!;

    /// <summary>Shows what the stage's camera sees.</summary>
    [Stored]
    public RawImage Picture { get; set; } = null!;

    [Stored]
    public Button BackgroundPanel { get; set; } = null!;

    [Stored]
    public UIElement CharacterAdditionalInfoPanel { get; set; } = null!;

    [Stored]
    public UIElement CloseButtonPanel { get; set; } = null!;

    [Stored]
    public Button CloseButton { get; set; } = null!;

    /// <summary>The character is seen only while zoomed.</summary>
    public bool OnBackDisactive { get; set; }

    public override void Initialize(CharacterDetailSpectacleTheaterCanvas view, SceneSharedParameters sceneShared)
    {
        Picture.Texture = SpectacleScreenResources.RenderTexture;
        CharacterAdditionalInfomationPresenter.Initialize(view, sceneShared);
        BackgroundPanel.OnClickAsObservable().SubscribeAppeal(() => view.IsDucking).AddTo(LifetimeDisposables);
        CloseButton.SubscribeClick(sceneShared.CanUserInput, () => view.MoveFrontOrBackAsync(false)).AddTo(LifetimeDisposables);
        // Sets the starting look without a zoom, as Skip(1) below drops the value that IsFront has
        // on subscribing. OnBackDisactive is read here, so it must be set before Initialize to
        // count from the start.
        ChangeVisibility(false, view.BackOrderInLayer);
        // Switch lets go of a zoom still running when IsFront changes again, so that two don't
        // compete for the camera's rect.
        view.IsFront.Skip(1).Select(isFront => isFront ? ZoomInAsync(view) : ZoomOutAsync(view)).Switch().Subscribe().AddTo(LifetimeDisposables);
    }

    public IObservable<Unit> ZoomInAsync(CharacterDetailSpectacleTheaterCanvas view)
    {
        // An earlier ZoomOutAsync may have switched the theater off.
        if (OnBackDisactive)
        {
            SpectacleTheater.Current.Activate();
        }

        ChangeVisibility(true, view.FrontOrderInLayer);
        return Zoom(new(zoomedOut, zoomedIn), forward: true);
    }

    public IObservable<Unit> ZoomOutAsync(CharacterDetailSpectacleTheaterCanvas view)
    {
        if (OnBackDisactive)
        {
            SpectacleTheater.Current.Disactivate();
        }

        ChangeVisibility(false, view.BackOrderInLayer);
        return Zoom(new(zoomedIn, zoomedOut), forward: false);
    }

    public void ChangeVisibility(bool isFront, int canvasOrderInLayer)
    {
        Picture.ShowInPlace(isFront || !OnBackDisactive);
        CloseButtonPanel.ShowInPlace(isFront);
        BackgroundPanel.ShowInPlace(isFront);
        CharacterAdditionalInfoPanel.ShowInPlace(isFront);
        OwnCanvas.SortingOrder = canvasOrderInLayer;
    }

    /// <summary>
    /// Each step's rect goes to the camera; the caller gets one Unit, when the animation completes.
    /// </summary>
    private static IObservable<Unit> Zoom(ZoomAnimator animator, bool forward) =>
        animator.AnimateAsync(forward).Do(static rect => SpectacleTheater.Current.TheaterCamera.Rect = rect).TakeLast(1).ToUnit();
}
