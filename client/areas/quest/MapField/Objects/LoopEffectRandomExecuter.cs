/*
 * Plays the effect on its object in a routine that depends on what the effect does at its end. One
 * that loops goes to Alternate, which sets and clears a flag as its states end, and Repeat plays
 * others again from the start. Play stops the earlier routine first, so that two never drive the
 * same effect.
 */
using System.Collections;
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Quest.Components.AreaMap.MapObjects;

/// <summary>Plays the effect on its object now and then. One that loops passes into its special state now and then.</summary>
public sealed class LoopEffectRandomExecuter : TalmetBehaviour
{
    [Stored]
    private float loopDelayMin = 0;

    [Stored]
    private float loopDelayMax = 0;

    /// <summary>Seconds of rest after each time.</summary>
    [Stored]
    private float intervalTime = 0;

    /// <summary>The flag that is set for the special state.</summary>
    [Stored]
    private string stateChangeTriggerName = "";

    [Stored]
    private string defaultStateExitEventName = "";

    [Stored]
    private string specialStateExitEventName = "";

    private Routine? routine;

    public EffectController EffectController => field ??= GetComponent<EffectController>()!;

    public EffectEndActionType EndActionType => EffectController.EndActionType;

    public bool IsPlaying => routine is { IsOver: false };

    public void Play()
    {
        Stop();
        // One that destroys itself at its end can't be repeated, so it is only stopped.
        if (EndActionType != EffectEndActionType.Destroy)
        {
            routine = StartRoutine(EndActionType == EffectEndActionType.Loop ? Alternate() : Repeat());
        }
    }

    public void Stop()
    {
        routine?.Stop();
        EffectController.Stop(clear: true);
    }

    private Wait Delay() => Wait.Seconds(Chance.Range(loopDelayMin, loopDelayMax));

    private IEnumerator Repeat()
    {
        while (true)
        {
            yield return Delay();
            EffectController.Play();
            // The rest counts from the end of the effect: with an interval of 2 and delays from 1
            // to 3, the gap is 3 to 5 seconds.
            yield return EffectController.EndAsync().ToWait();
            yield return Wait.Seconds(intervalTime);
        }
    }

    private IEnumerator Alternate()
    {
        EffectController.Play();
        while (true)
        {
            // Waits for a single event on each pass. One with another name changes nothing, and
            // the loop waits again.
            var moment = EffectController.StateEventAsObservable().Take(1).ToWait();
            yield return moment;
            if (moment.Result.ParameterName == defaultStateExitEventName)
            {
                yield return Delay();
                EffectController.SetParameters(new BoolAnimatorParameter(stateChangeTriggerName, true));
            }

            if (moment.Result.ParameterName == specialStateExitEventName)
            {
                EffectController.SetParameters(new BoolAnimatorParameter(stateChangeTriggerName, false));
                yield return Wait.Seconds(intervalTime);
            }
        }
    }
}
