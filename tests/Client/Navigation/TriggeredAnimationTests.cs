/*
 * Tests animations that start when a scene publishes a trigger, both in real navigations and with
 * triggers published by hand. Moment records the last trigger in Last and keeps playing until End
 * fires, which lets a test hold a navigation open. The slide tests publish to the scene's broker
 * directly and compare the page's position with the one it had before.
 */
using Solvane.Quorin.Features.UI.Animations;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Client.Tests.Navigation;

public sealed class TriggeredAnimationTests : GameSceneTest
{
    [Fact]
    public void A_scene_waits_for_the_animations_of_its_moments()
    {
        Write("Next", "", more: "<Moment Triggers='SceneEnter, SceneLeave'/>");
        Begin();
        // The order matters: Next has to be entered before going to Start can make it leave.
        foreach (var (name, moment) in new[] { ("Next", "SceneEnter"), ("Start", "SceneLeave") })
        {
            var isOver = false;
            Service.NavigateAsync(new Args(name)).Subscribe(static _ => { }, () => isOver = true);
            StepUntil(() => Moment.Last == moment);
            Play(0.3f);
            Assert.False(isOver);
            Moment.End.OnNext(Unit.Default);
            StepUntil(() => isOver);
        }
    }

    [Fact]
    public void An_animation_listens_to_the_scene_that_it_is_brought_into()
    {
        Begin();
        var scene = Service.CurrentScene.Value!;
        var holder = new SceneObject("holder");
        var moment = new SceneObject("moment").AddComponent<Moment>();
        moment.Triggers = ["Open"];
        // The animation joins the holder first, so it comes into the scene only through its
        // parent.
        moment.Transform.SetParent(holder.Transform);
        holder.Transform.SetParent(scene.Transform);
        Play(0.1f);
        scene.TriggerBroker.Publish("Open").Subscribe();
        Assert.Equal("Open", Moment.Last);

        moment.Triggers = ["Close"];
        scene.TriggerBroker.Publish("Close").Subscribe();
        // Last stays at "Close" only if the new list has replaced "Open".
        scene.TriggerBroker.Publish("Open").Subscribe();
        Assert.Equal("Close", Moment.Last);
    }

    [Fact]
    public void Pages_slide_the_other_way_when_the_player_goes_back()
    {
        Begin();
        var scene = Service.CurrentScene.Value!;
        var page = scene.GetComponentInChildren<Panel>()!;
        var slide = page.AddComponent<SlideInAnimation>();
        var place = page.Transform.LocalPosition.X;
        slide.Triggers = ["SceneEnter", "SceneBackEnter"];
        (slide.InverseIfBackwardSceneTrigger, slide.OverrideDefaultSettings, slide.Direction) = (true, true, Direction.LeftToRight);
        // The side is the sign of the offset 0.1 seconds into the slide: -1 is left of the resting
        // place, 1 is right of it.
        foreach (var (trigger, side) in new[] { ("SceneEnter", -1), ("SceneBackEnter", 1) })
        {
            scene.TriggerBroker.Publish(trigger).Subscribe();
            Play(0.1f);
            Assert.Equal(side, Math.Sign(page.Transform.LocalPosition.X - place));
            Play(1);
            Assert.Equal(place, page.Transform.LocalPosition.X);
        }
    }

    [Fact]
    public void A_page_that_comes_again_while_it_slides_in_ends_in_its_place()
    {
        Begin();
        var scene = Service.CurrentScene.Value!;
        var page = scene.GetComponentInChildren<Panel>()!;
        var place = page.Transform.LocalPosition;
        var slide = page.AddComponent<SlideInAnimation>();
        (slide.Triggers, slide.OverrideDefaultSettings) = (["Turn"], true);
        scene.TriggerBroker.Publish("Turn").Subscribe();
        Play(0.2f);
        // Comes 0.2 seconds into the first slide; if the page's position at that moment became the
        // goal, it would end beside its place.
        scene.TriggerBroker.Publish("Turn").Subscribe();
        Play(1);
        Assert.Equal(place, page.Transform.LocalPosition);
    }
}

/// <summary>Goes on until the test ends it.</summary>
public sealed class Moment : TriggerableAnimationBase
{
    /// <summary>
    /// A subject keeps no past values, so End has to fire after the animation has begun to play.
    /// </summary>
    public static readonly Subject<Unit> End = new();

    public static string? Last { get; private set; }

    /// <summary>
    /// One value ends the playback, while End itself stays open for the next.
    /// </summary>
    public override IObservable<Unit> Play() => End.Take(1);

    protected override IObservable<Unit> CallPlay(string trigger)
    {
        Last = trigger;
        return Play();
    }
}
