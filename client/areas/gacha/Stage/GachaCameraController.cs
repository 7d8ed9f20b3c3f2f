/*
 * Carries events from animation clips to the code that waits for them, and lets objects shake or
 * follow the camera. Clips call the public methods, which raise streams: GachaStage listens to
 * those of GachaCameraController, and GachaEffectPresenter waits for GachaDidezuController to
 * open. GachaStage also gives GachaShakeCamera its animator and Billboard its camera before the
 * show's camera moves.
 */
namespace Solvane.Quorin.Areas.GachaEffect.Components;

/// <summary>Passes on the cues that the clips of the show's camera call.</summary>
public sealed class GachaCameraController : ScriptComponent
{
    /// <summary>
    /// An AsyncSubject gives its value on completion and repeats it to later subscribers, so each
    /// of these three cues happens once per controller.
    /// </summary>
    private readonly AsyncSubject<Unit> topObjectHidden = new();
    private readonly AsyncSubject<Unit> underObjectSeen = new();
    private readonly AsyncSubject<Unit> magicSquareSeen = new();
    /// <summary>
    /// Plain subjects, for cues that may recur; one raised while nobody is subscribed is lost.
    /// </summary>
    private readonly Subject<Unit> didezuActions = new();
    private readonly Subject<Unit> didezuImpacts = new();
    private readonly Subject<Unit> didezuPauses = new();
    private readonly Subject<Unit> didezuResumes = new();
    private readonly Subject<Unit> beamPauses = new();
    private readonly Subject<Unit> beamResumes = new();

    public IObservable<Unit> OnHideTopObject => topObjectHidden;

    public IObservable<Unit> OnViewUnderObject => underObjectSeen;

    public IObservable<Unit> OnViewMagicSquare => magicSquareSeen;

    public IObservable<Unit> OnPlayDidezuAction => didezuActions;

    public IObservable<Unit> OnPlayDidezuImpact => didezuImpacts;

    public IObservable<Unit> OnPauseDidezuAction => didezuPauses;

    public IObservable<Unit> OnResumeDidezuAction => didezuResumes;

    public IObservable<Unit> OnPauseGachaBeam => beamPauses;

    public IObservable<Unit> OnResumeGachaBeam => beamResumes;

    public void HideTopObject() => Once(topObjectHidden);

    public void ViewUnderObject() => Once(underObjectSeen);

    public void ViewMagicSquare() => Once(magicSquareSeen);

    /// <summary>
    /// The clips find these methods by name, so the names must stay as the clips have them, even
    /// where they differ from the streams.
    /// </summary>
    public void PlayManmonAction() => didezuActions.OnNext(Unit.Default);

    public void PlayManmonImpact() => didezuImpacts.OnNext(Unit.Default);

    public void PauseManmonAction() => didezuPauses.OnNext(Unit.Default);

    public void ResumeManmonAction() => didezuResumes.OnNext(Unit.Default);

    public void PauseGachaBeam() => beamPauses.OnNext(Unit.Default);

    public void ResumeGachaBeam() => beamResumes.OnNext(Unit.Default);

    /// <summary>
    /// Both calls are needed, as an AsyncSubject passes nothing on until it completes. Calling
    /// again for the same subject changes nothing, because a completed one ignores further values.
    /// </summary>
    internal static void Once(AsyncSubject<Unit> moment)
    {
        moment.OnNext(Unit.Default);
        moment.OnCompleted();
    }
}

/// <summary>Something whose clip says when it has opened. Who asks later is told at once.</summary>
public abstract class OpeningController : ScriptComponent
{
    private readonly AsyncSubject<Unit> opened = new();

    public IObservable<Unit> OnOpenEvent => opened;

    protected void TellOpened() => GachaCameraController.Once(opened);
}

public sealed class GachaDidezuController : OpeningController
{
    public void GateOpen() => TellOpened();
}

public sealed class ItemBoxController : OpeningController
{
    public void Open() => TellOpened();
}

/// <summary>Lets the clips of something heavy shake the camera.</summary>
public sealed class GachaShakeCamera : ScriptComponent
{
    [Stored]
    public Animator? CameraAnim { get; set; }

    public void SkhakeVCamera() => CameraAnim?.SetTrigger("VShake");

    public void ShakeHCamera() => CameraAnim?.SetTrigger("HShake");
}

/// <summary>Keeps its object turned as the camera is.</summary>
public sealed class Billboard : ScriptComponent
{
    [Stored]
    public Camera? TargetCamera { get; set; }

    protected override void OnUpdate()
    {
        // The main camera stands in when there is no target to use; with neither, the object keeps
        // its last rotation.
        if ((TargetCamera.Alive() ?? Camera.Main) is { } camera)
        {
            // Copies the rotation instead of facing the camera's position, so the object stays
            // parallel to the screen wherever it stands.
            Transform.Rotation = camera.Transform.Rotation;
        }
    }
}
