/*
 * Fills the tiles of the avatar editor from AvatarPartThumbnail models: one presenter draws a part
 * with its job limits, the other a plain colour. A tile keeps no selection of its own. A tap
 * writes the pair of id and unique id into the manager through Select, and the model's IsSelected
 * stream then switches the mark, so choosing one tile clears the mark of another. Subscriptions
 * made in Initialize live in LifetimeDisposables, and the part tile reads all it shows from Model.
 */
using Solvane.Quorin.Areas.Avatar.Scenes;
using Solvane.Quorin.Areas.Avatar.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Data.Avatar;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.AvatarIcon;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.Icons;

namespace Solvane.Quorin.Areas.Avatar.Presenters;

/// <summary>A part to choose. One that the job can't wear is dimmed and says who can.</summary>
public sealed class AvatarPartThumbnailPresenter : SolvanePresenterBase<AvatarPartThumbnail>
{
    /// <summary>
    /// Counted in characters: a job name of 5 is shown whole, while one of 6 goes to
    /// ToTruncatedText with 4.
    /// </summary>
    private const int LongestJobName = 5;

    private static readonly Color dimmed = new(0.5f, 0.5f, 0.5f);

    /// <summary>For hair and faces.</summary>
    [Stored]
    public AvatarIconPresenter Portrait { get; set; } = null!;

    [Stored]
    public ImageElement Frame { get; set; } = null!;

    [Stored]
    public DynamicImage PartImage { get; set; } = null!;

    [Stored]
    public UIElement EmptyImage { get; set; } = null!;

    [Stored]
    public UIElement SlectImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public UIElement JobInfoPanel { get; set; } = null!;

    [Stored]
    public Image JobInfoBack { get; set; } = null!;

    [Stored]
    public TextElement JobInfoText { get; set; } = null!;

    [Stored]
    public RoleIconMiniSetter JobInfoIcon { get; set; } = null!;

    /// <summary>Says that it is for several jobs.</summary>
    [Stored]
    public UIElement JobInfoDetailImage { get; set; } = null!;

    public AvatarPartThumbnail Model { get; private set; } = null!;

    /// <summary>
    /// Built again on each read from the jobs of the current Model, so it must not be read before
    /// Initialize has set that.
    /// </summary>
    private AvatarPartConfigurableJobInfo JobInfo => AvatarPartConfigurableJobInfo.CreateInfo(Model.ConfigurableJobs);

    /// <summary>
    /// Model has to be assigned before the two Show methods run, as both take everything from it
    /// rather than from the parameter.
    /// </summary>
    public override void Initialize(AvatarPartThumbnail model, SceneSharedParameters sceneShared)
    {
        (Model, NameText.Text) = (model, model.Name);
        ShowPicture(sceneShared);
        ShowJobs();
        model.IsSelected.SubscribeToShowInPlace(SlectImage).AddTo(LifetimeDisposables);

        var trigger = SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>();
        trigger.SubscribeClick(sceneShared.CanUserInput, Tap).AddTo(LifetimeDisposables);
        trigger.SubscribeLongPointerDown(sceneShared.CanUserInput, ExplainJobs).AddTo(LifetimeDisposables);
    }

    private void ShowPicture(SceneSharedParameters sceneShared)
    {
        // Having a colour palette is what tells hair and faces from the rest. They get a portrait
        // of the avatar, and other categories a flat icon.
        var isOnHead = AvatarEditManagerBase.GetColorCategory(Model.Category) is not null;
        EmptyImage.Show(Model.IsEmpty);
        Portrait.Show(isOnHead);
        if (isOnHead)
        {
            // Each change of the manager's look is dressed again with this tile's part. Only the
            // five listed fields are compared, so putting on another weapon draws no new portrait,
            // while another hair colour does. TryOn already removes head and face accessories,
            // which is why they need no comparing.
            var portraits = Model.Manager.Look.Select(_ => Model.TryOn())
                .DistinctUntilChanged(static look => (look.AvatarSex, look.AvatarHairId, look.AvatarHairColorId, look.AvatarFaceId, look.AvatarEyeColorId))
                .Select(look => new AvatarIconParameter(Model.Manager.JobId, look));
            Portrait.KeepsLast = true;
            Portrait.Initialize(portraits.ToReadOnlyReactiveProperty().AddTo(LifetimeDisposables), sceneShared);
        }
        else if (Model.Icon is { } icon)
        {
            // An outfit whose part isn't in the master has a null Icon and never gets here, so
            // nothing is bound for it.
            PartImage.Bind(icon);
        }
    }

    /// <summary>
    /// The switch yields a text and a role together. A single job gives its own name and role, a
    /// whole role gives its term, and every other case, including a part for all jobs, falls to the
    /// text for several with RoleType.None. That last text does no harm for a part without limits,
    /// since the panel is hidden then.
    /// </summary>
    private void ShowJobs()
    {
        JobInfoPanel.Show(!Model.IsConfigratable);
        Frame.Source!.Color = PartImage.Image.Color = Model.IsConfigratable ? Color.White : dimmed;
        (JobInfoText.Text, var role) = JobInfo switch
        {
            { Type: AvatarPartConfigurableJobInfoType.SpecificRole } info => (info.TargetRoleType.ToTermText(), info.TargetRoleType),
            { Type: AvatarPartConfigurableJobInfoType.SpecificJob, TargetJobs: [var job] } =>
                (job.JobName.Length > LongestJobName ? job.JobName.ToTruncatedText(LongestJobName - 1) : job.JobName, job.RoleType),
            _ => (Term.Avatar.Multiple.GetTerm(), RoleType.None),
        };
        // The icon stands only for a whole role. For a single job the role still colours the
        // background below, but the icon is set to None.
        JobInfoIcon.RoleType = JobInfo.Type == AvatarPartConfigurableJobInfoType.SpecificRole ? role : RoleType.None;
        JobInfoDetailImage.Show(JobInfo.Type == AvatarPartConfigurableJobInfoType.OtherJobs);
        JobInfoBack.Color = SolvaneColor.RoleTagColor.GetColor(role);
    }

    /// <summary>
    /// A part that the job can't wear never reaches Select: the tap opens the same explanation as a
    /// long press. The sound is played only for a real choice.
    /// </summary>
    private IObservable<Unit> Tap()
    {
        if (!Model.IsConfigratable)
        {
            return ExplainJobs();
        }

        SolvaneAudioPlayer.SE.Play("SE_0000");
        Model.Select();
        return Observable.ReturnUnit();
    }

    /// <summary>
    /// Only outfits carry job limits, so for other categories this just yields a unit and opens
    /// nothing.
    /// </summary>
    private IObservable<Unit> ExplainJobs() =>
        Model.IsOutfit ? NavigationService.Current.ShowPopupAsync(new AvatarPartConfigurableJobsPopupSceneArgs(JobInfo)) : Observable.ReturnUnit();
}

/// <summary>A colour to choose.</summary>
public sealed class AvatarPartThumbnailSimpleColorPresenter : SolvanePresenterBase<AvatarPartThumbnail>
{
    [Stored]
    public Image ColorImage { get; set; } = null!;

    [Stored]
    public UIElement SlectImage { get; set; } = null!;

    /// <summary>
    /// The colour is read from the master once, by part category and id, and must exist there. Only
    /// the mark follows later changes, through IsSelected.
    /// </summary>
    public override void Initialize(AvatarPartThumbnail model, SceneSharedParameters sceneShared)
    {
        ColorImage.Color = AvatarColorMasterCache.PartsByPartCategoryAndColorId[(model.Category.ToPartCategory(), model.Id)].Color();
        model.IsSelected.SubscribeToShowInPlace(SlectImage).AddTo(LifetimeDisposables);
        GetComponent<Button>()!.SubscribeTap(sceneShared.CanUserInput, model.Select).AddTo(LifetimeDisposables);
    }
}
