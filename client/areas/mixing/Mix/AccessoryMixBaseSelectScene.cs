/*
 * Lists accessories so that the player can choose the base of a mix, or runs a scripted lesson
 * while the mix tutorial is on. Ordinarily GetSelectListArg filters, sorts and wires the
 * thumbnails: a click chooses the base, a long tap opens its details. In the lesson ArriveAsync
 * fetches one accessory into tutorialBase, GetAllThums lists it alone, and OnArrival explains,
 * hands out a second one and finally chooses the first by itself.
 */
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Features.Audio;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

using Solvane.Quorin.Areas.Accessory.Scripts;

public sealed class AccessoryMixBaseSelectSceneArgs() : SolvaneSceneArgsBase(SceneNames.AccessoryMixBaseSelect);

/// <summary>The player's accessories, to choose one whose luck is to rise.</summary>
public sealed class AccessoryMixBaseSelectScene : AccessoryListSceneBase
{
    private const float PauseSeconds = 1;
    private const float PopSeconds = 0.2f;
    private const int EffectSortingOrder = 9900;

    /// <summary>
    /// Set only in the lesson, by ArriveAsync. GetAllThums needs it there, so the arrival has to
    /// finish before the list is built.
    /// </summary>
    private Accessory? tutorialBase;

    /// <summary>Plays where the lesson hands out an accessory.</summary>
    [Stored]
    public EffectController TutorialEffect { get; set; } = null!;

    protected override SceneArgsBase WayOut => new CrafterTopSceneArgs();

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Tutorial.IsMixTutorial
        ? Accessory.GetTutorialAccessoryBase().Do(reply => tutorialBase = new(reply)).ToUnit()
        : base.ArriveAsync(arrival);

    protected override AccessoryThumbnail[] GetAllThums() => Tutorial.IsMixTutorial ? [new(tutorialBase!)] : base.GetAllThums();

    protected override AccessoryThumbnail[] GetSelectListArg(AccessoryThumbnail[] kept, AccessorySortSettingResult setting)
    {
        // The lesson sets no handlers here, because the last step of OnArrival makes the choice.
        if (Tutorial.IsMixTutorial)
        {
            return kept;
        }

        // What the filter hides can still be mixed in.
        AccessoryThumbnail.SetFilterWithCanMix(setting.TargetList);
        var listed = AccessoryThumbnail.GetSortedWithFashionable(kept, setting.AccessorySortType);
        foreach (var thum in listed)
        {
            thum.OnClickEvent = Choose;
            // The detail scene gets the same sorted list, in which it must be able to find the
            // accessory that was pressed.
            thum.LongTapEvent = pressed => NavigationService.Current.NavigateAsync(new AccessoryMixBaseDetailSceneArgs(pressed.Accessory.Value, listed));
        }

        return listed;
    }

    /// <summary>
    /// Defer holds back HandOutMaterial and the reading of Items[0] until their turn. Without it
    /// both would run while the steps are still being put together, and the second accessory would
    /// be there before the first words.
    /// </summary>
    protected override IObservable<Unit> OnArrival() => !Tutorial.IsMixTutorial ? base.OnArrival() : ScreenLesson.Run(
        Lesson.Tell(ScreenLesson.Words(Term.Accessory.TutorialAccessoryMixBaseSelectTitle1, Term.Accessory.TutorialAccessoryMixBaseSelectBody1)),
        Lesson.Tell(ScreenLesson.Words(Term.Accessory.TutorialAccessoryMixBaseSelectTitle2, Term.Accessory.TutorialAccessoryMixBaseSelectBody2)),
        Observable.Defer(HandOutMaterial),
        Lesson.AskFor(
            () => Browser.AccessoryScrollListPresenter.TutorialTarget1,
            ScreenLesson.Words(Term.Accessory.TutorialAccessoryMixBaseSelectTitle3, Term.Accessory.TutorialAccessoryMixBaseSelectBody3)),
        Observable.Defer(() => Choose(Browser.Items[0])));

    /// <summary>
    /// A filtered accessory does nothing when chosen, except one that is LimitBroken. That one
    /// still opens the material scene, though its SlotCount is 0.
    /// </summary>
    private static IObservable<Unit> Choose(AccessoryThumbnail thum) => thum.IsFiltered.Value && thum.Accessory.Value.MixType != AccessoryMixType.LimitBroken
        ? Observable.ReturnUnit()
        : NavigationService.Current.NavigateAsync(new AccessoryMixMaterialSelectSceneArgs(thum.Accessory.Value));

    /// <summary>A second accessory pops up beside the one that the lesson has made.</summary>
    private IObservable<Unit> HandOutMaterial()
    {
        Browser.Items.Add(new(Accessory.GetTutorialDummyMaterialAccessory()));
        SolvaneAudioPlayer.SE.Play("SE_1209");
        // The new item needs a frame before its tile is looked up. The tile then grows from
        // nothing in 0.2 seconds, and the delay of one second keeps the next step of the lesson
        // waiting until after that.
        return Observable.NextFrame().Do(_ =>
        {
            var tile = Browser.AccessoryScrollListPresenter.TutorialTarget2;
            ScaleXYTween.Add(tile.SceneObject, PopSeconds, Vector2.One).From = Vector2.Zero;
            TutorialEffect.SceneObject.FitTo(tile.GetComponent<PanelBase>()!);
            TutorialEffect.SortingOrderOffset = EffectSortingOrder;
            TutorialEffect.Play();
        }).Delay(PauseSeconds);
    }
}
