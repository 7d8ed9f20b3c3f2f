/*
 * Hides the map behind an effect while it is exchanged. TransitionStart brings the cover in, the
 * caller swaps the map, and TransitionExit plays the cover out and calls Hide. The effect is
 * loaded and copied on first use and then kept, as Hide merely deactivates it.
 */
using System.Collections;
using Solvane.Quorin.Areas.Quest.Components;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Presenters.AreaMap;

/// <summary>Covers the map while another takes its place.</summary>
public sealed class AreaMapScreenTransition : TalmetBehaviour
{
    [Stored]
    private int sortingOrderOffset = 500;

    private EffectController? transitionEffect;

    public bool IsTransition { get; private set; }

    /// <summary>Ends when nothing of the map is seen.</summary>
    /// <param name="reverse">The cover comes from the right.</param>
    public IEnumerator TransitionStart(bool reverse)
    {
        IsTransition = true;
        if (transitionEffect is null)
        {
            var template = MapEffects.LoadAsync("VfxScreenTransition").ToWait();
            yield return template;
            if (template.Result is not { } cover)
            {
                // Without a template the change goes on uncovered. IsTransition stays true, so
                // TransitionExit or Hide must still follow.
                yield break;
            }

            transitionEffect = cover.Copy(Transform).GetComponent<EffectController>()!;
            transitionEffect.SortingOrderOffset = sortingOrderOffset;
        }

        transitionEffect.Play();
        transitionEffect.Restart(reverse ? 1 : 2, "Selection");
        yield return transitionEffect.EndAsync().ToWait();
    }

    public IEnumerator TransitionExit()
    {
        if (transitionEffect is not null)
        {
            transitionEffect.SetParameters(new TriggerAnimatorParameter("End"));
            yield return transitionEffect.EndAsync().ToWait();
        }

        // Reached without an effect as well, so that IsTransition is reset either way.
        Hide();
    }

    public void Hide()
    {
        transitionEffect?.SceneObject.SetActive(false);
        IsTransition = false;
    }
}
