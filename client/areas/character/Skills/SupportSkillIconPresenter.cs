/*
 * Shows a support skill as an icon with its rate, lock and shade, and opens its detail popup on a
 * click or long press. Initialize draws the first skill and subscribes; after that SetIcon swaps
 * the skill, while IsLocked and IsGrayShadow change the look when they are written. The collection
 * makes such an icon for each model and keeps its own list of them.
 */
using System.Globalization;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Skill.Scenes;
using Solvane.Quorin.Areas.Skill.Scripts;
using Solvane.Quorin.Features.Loading;
using Solvane.Quorin.Features.UI;
using Solvane.Quorin.Features.UI.EngineUI;
using Solvane.Share.Logics.Skill;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A skill that acts by itself, with its rate. A tap tells what it does.</summary>
public class SupportSkillIconPresenter : SolvanePresenterBase<ISupportSkill?>
{
    private static readonly Color32 shadow = new(80, 80, 80);

    [Stored]
    public DynamicImage SkillIcon { get; set; } = null!;

    [Stored]
    public TextElement? Rate { get; set; }

    [Stored]
    public UIElement? LockImage { get; set; }

    /// <summary>Takes the colour of the shadow.</summary>
    [Stored]
    public GraphicGroup? GrayShadowScale { get; set; }

    /// <summary>Tells additional skills of an accessory apart.</summary>
    [Stored]
    public TextElement? Number { get; set; }

    public ReactiveProperty<bool> IsLocked { get; } = new(false);

    public ReactiveProperty<bool> IsGrayShadow { get; } = new(false);

    public ISupportSkill? Skill { get; private set; }

    public override void Initialize(ISupportSkill? presenterArgument, SceneSharedParameters sceneShared)
    {
        SetIcon(presenterArgument);
        var touch = SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>();
        // ShowDetail reads Skill when the tap comes, so the popup follows later calls of SetIcon.
        touch.SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, ShowDetail).AddTo(LifetimeDisposables);
        // Runs at once with the present value, so the starting look is right even if the lock was
        // set before Initialize.
        IsLocked.Subscribe(isLocked => Lock(isLocked, touch)).AddTo(LifetimeDisposables);
        IsGrayShadow.Subscribe(isShadow => GrayShadowScale.Alive()?.SetColor(isShadow ? shadow : Color.White, isGrayscale: false)).AddTo(LifetimeDisposables);
    }

    /// <summary>A skill that is still to be learnt is grey.</summary>
    public static void Darken(Image icon, bool isLocked) => (icon.Material, icon.Color) = isLocked
        ? (Resources.Load<Material>("Materials/UI-Default-Gray"), SolvaneColor.UIObjectShadowColor.Dark)
        : (null, SolvaneColor.UIObjectShadowColor.None);

    /// <summary>Shows another skill; without one everything stays.</summary>
    public void SetIcon(ISupportSkill? argument)
    {
        // Changes even for null: the old picture stays, but a tap opens nothing any more.
        Skill = argument;
        if (argument is null)
        {
            return;
        }

        SkillIcon.Bind(argument.GetIcon());
        Rate.Alive()?.Text = argument.FormatRate();
        if (Number.Alive() is { } number)
        {
            // Zero stands for no number and hides the mark. An accessory's extra effect with
            // Number 2 shows 2; other skills get 0.
            var mark = argument is AccessorySupportSkill { EffectCategory: AccessoryEffectCategory.ExtraEffect } skill ? skill.Number : 0;
            number.Text = mark.ToString(CultureInfo.InvariantCulture);
            number.ShowInPlace(mark > 0);
        }
    }

    public void SetRaycastTarget(bool isEnable) => SkillIcon.Image.RaycastTarget = isEnable;

    private void Lock(bool isLocked, ObservableLongPointerDownTrigger touch)
    {
        Darken(SkillIcon.Image, isLocked);
        // A locked icon takes no taps, and its rate gives way to the lock image.
        touch.enabled = !isLocked;
        Rate.Alive()?.ShowInPlace(!isLocked);
        LockImage.Alive()?.ShowInPlace(isLocked);
    }

    /// <summary>
    /// Without a skill it completes at once, so the tap ends without a popup.
    /// </summary>
    private IObservable<Unit> ShowDetail() => Skill is { } skill ? NavigationService.Current.ShowPopupAsync(new SupportSkillDetailPopUpSceneArgs(skill)) : Observable.ReturnUnit();
}

/// <summary>An icon for each skill.</summary>
public class SupportSkillIconCollectionPresenter : RowListPresenter<ISupportSkill?, SupportSkillIconPresenter>
{
    /// <summary>
    /// Kept in step with the rows: Fill adds each one and ResetCollection empties the list, so it
    /// holds no rows from before a reset.
    /// </summary>
    private readonly List<SupportSkillIconPresenter> skills = [];

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<SupportSkillIconPresenter> Skills => skills;

    protected override void Fill(SupportSkillIconPresenter row, ISupportSkill? model)
    {
        base.Fill(row, model);
        skills.Add(row);
    }

    protected override void ResetCollection()
    {
        base.ResetCollection();
        skills.Clear();
    }
}
