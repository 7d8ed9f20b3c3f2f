/*
 * Displays the frames that CharacterGrowBulk has picked, their total experience and the present
 * rank limit. A fixed row of elements is made once, and ShowFrames refills it whenever Materials
 * changes. A tap on the button goes only to the model, which moves the limit on and picks again,
 * so that the new label and frames come back through Materials.
 */
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

/// <summary>The materials that were picked for a deck, and the button that limits their rank.</summary>
public sealed class CharacterGrowBulkMaterialsPresenter : SolvanePresenterBase<CharacterGrowBulk>
{
    [Stored]
    public TextElement TotalExpText { get; set; } = null!;

    [Stored]
    public PanelBase MaterialRoot { get; set; } = null!;

    [Stored]
    public Button NarrowButton { get; set; } = null!;

    [Stored]
    public TextElement NarrowButtonText { get; set; } = null!;

    [Stored]
    public TextElement InfoText { get; set; } = null!;

    [Stored]
    public UIElement EmptyText { get; set; } = null!;

    [Stored]
    public GrowBulkMaterialListElement MaterialPrefab { get; set; } = null!;

    public List<GrowBulkMaterialListElement> Elements { get; } = [];

    public override void Initialize(CharacterGrowBulk characterGrow, SceneSharedParameters sceneShared)
    {
        // Counts up to the limit instead of adding a fixed number, so a second call wouldn't
        // lengthen the row. The elements must exist before the subscription below, which fills
        // them at once.
        while (Elements.Count < CharacterGrowBulk.materialFrameCount)
        {
            Elements.Add(MaterialPrefab.SceneObject.Copy(MaterialRoot.Transform).GetComponent<GrowBulkMaterialListElement>()!);
            Elements[^1].Initialize(null, sceneShared);
        }

        characterGrow.Materials.Subscribe(frames => ShowFrames(frames, characterGrow)).AddTo(LifetimeDisposables);
        characterGrow.TotalExp.Select(static exp => exp.Toカンマ区切り()).SubscribeToText(TotalExpText).AddTo(LifetimeDisposables);
        NarrowButton.SubscribeTap(sceneShared.CanUserInput, characterGrow.ChangeNarrowDownType).AddTo(LifetimeDisposables);
    }

    private void ShowFrames(List<GrowMaterial> frames, CharacterGrowBulk characterGrow)
    {
        foreach (var (index, element) in Elements.Index())
        {
            // With 4 frames, elements 0 to 3 get one each, and 4 to 9 get null, which empties
            // them.
            element.SetMaterial(frames.ElementAtOrDefault(index));
        }

        // The text is for a deck that could still grow but has no fitting material. Where all
        // members are at their highest level, an empty choice is as it should be, and the scene
        // shows its own warning.
        EmptyText.Show(frames is [] && !characterGrow.IsSelectedDeckAllMax());
        MaterialRoot.ShowInPlace(frames is not []);
        // The model sets the limit before it changes Materials, so it is up to date here. The next
        // line reuses this label and has to come after it.
        NarrowButtonText.Text = characterGrow.NarrowDownType.ToLabelName();
        InfoText.Text = Term.Character.BulkGrowInfomation.GetTermFormat(NarrowButtonText.Text);
    }
}

/// <summary>One frame of materials. A tap tells what they are.</summary>
public sealed class GrowBulkMaterialListElement : SolvanePresenterBase<GrowMaterial?>
{
    /// <summary>
    /// Read at the moment of a tap, so the one subscription from Initialize stays right however
    /// often SetMaterial runs.
    /// </summary>
    private GrowMaterial? material;

    [Stored]
    public DynamicImage MaterialImage { get; set; } = null!;

    [Stored]
    public MaterialFrame MaterialFrame { get; set; } = null!;

    [Stored]
    public TextElement MaterialNumText { get; set; } = null!;

    /// <summary>Covers a frame that holds nothing.</summary>
    [Stored]
    public UIElement EmptyImage { get; set; } = null!;

    /// <summary>
    /// An empty frame has the id -1.
    /// </summary>
    public int MaterialId => material?.MaterialId ?? -1;

    public override void Initialize(GrowMaterial? frame, SceneSharedParameters sceneShared)
    {
        SetMaterial(frame);
        SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>().SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, ShowDetail).AddTo(LifetimeDisposables);
    }

    public void SetMaterial(GrowMaterial? frame)
    {
        material = frame;
        EmptyImage.Show(frame is null);
        MaterialImage.ShowInPlace(frame is not null);
        MaterialNumText.Text = frame is null ? "" : frame.Num.AsCount();
        // Without a material there is no icon or rank to read. The former ones stay set, out of
        // sight.
        if (frame is not null)
        {
            MaterialImage.Bind(frame.Icon);
            MaterialFrame.ShowRank(frame.Rank);
        }
    }

    /// <summary>
    /// In an empty frame a tap ends at once and opens nothing.
    /// </summary>
    private IObservable<Unit> ShowDetail() => material is null
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateAsync(new SolvaneObjectSimpleDetailPopupSceneArgs(material.SolvaneObject), keepCurrentScene: true);
}
