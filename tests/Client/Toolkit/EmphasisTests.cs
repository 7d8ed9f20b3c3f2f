/*
 * Plays a scaling animation on a part that was never active, destroys the part, and checks that
 * nothing still holds the animation.
 */
using System.Runtime.CompilerServices;
using Solvane.Quorin.Features.Effect;

namespace Client.Tests.Toolkit;

public sealed class EmphasisTests
{
    [Fact]
    public void A_badge_that_was_never_seen_stops_beating_when_it_goes()
    {
        var badge = BeatUnseen();
        Player.Play(0.2f);
        GC.Collect();
        Assert.False(badge.IsAlive);
    }

    /// <summary>
    /// Kept out of line so that its locals are gone with its frame; a reference left in the caller
    /// could keep the badge alive through GC.Collect.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference BeatUnseen()
    {
        var part = new SceneObject("badge");
        part.SetActive(false);
        var badge = part.AddComponent<SimpleScaling>();
        badge.Play();
        EngineObject.DestroyImmediate(part);
        return new(badge);
    }
}
