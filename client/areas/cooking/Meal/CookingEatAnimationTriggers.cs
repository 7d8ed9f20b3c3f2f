/*
 * Passes calls from animation clips on to code and to scene objects. CookingEatAnimationTrigger
 * relays a number or a name to three functions that Initialize must supply first; until then its
 * calls do nothing, and what the functions return is dropped. In CookingEatAnimationEffectTrigger,
 * the number a clip passes is an index into the stored arrays.
 */
using Solvane.Quorin.Features.Effect;

namespace Solvane.Quorin.Areas.Cooking.Scripts;

/// <summary>Hands on what the clips of the meal call out.</summary>
public sealed class CookingEatAnimationTrigger : ScriptComponent
{
    private Func<int, int>? EventFunction;
    private Func<int, int>? PlaySoundFunction;
    private Func<string, int>? StringEventFunction;

    public void Initialize(Func<int, int> eventFunction, Func<int, int> soundFunction, Func<string, int> stringEventFunction) =>
        (EventFunction, PlaySoundFunction, StringEventFunction) = (eventFunction, soundFunction, stringEventFunction);

    public void SendEvent(int number) => EventFunction?.Invoke(number);

    public void PlaySound(int number) => PlaySoundFunction?.Invoke(number);

    public void SendStringEvent(string name) => StringEventFunction?.Invoke(name);
}

/// <summary>Lets a clip switch effects and start animations elsewhere. Numbers that stand for nothing do nothing.</summary>
public sealed class CookingEatAnimationEffectTrigger : ScriptComponent
{
    [Stored]
    private SceneObject[] effectObject { get; set; } = [];

    [Stored]
    private SceneObject[] animatorObject { get; set; } = [];

    /// <summary>One for each of <see cref="animatorObject"/>.</summary>
    [Stored]
    private string[] animatorTriggerName { get; set; } = [];

    [Stored]
    private SceneObject? bg { get; set; }

    [Stored]
    public int OrderInLayerOffset { get; set; }

    public void Setting() => bg.Alive()?.GetComponent<EffectController>()?.SortingOrderOffset = OrderInLayerOffset;

    /// <summary>
    /// ElementAtOrDefault gives null for a negative or too large index, so such a number is skipped
    /// instead of throwing.
    /// </summary>
    public void EffectStart(int number) => effectObject.ElementAtOrDefault(number)?.SetActive(true);

    public void EffectEnd(int number) => effectObject.ElementAtOrDefault(number)?.SetActive(false);

    public void Trigger(int number)
    {
        // The same index picks the name and the object, so both arrays must keep the same order.
        // With two names, number 2 finds null and nothing is triggered.
        if (animatorTriggerName.ElementAtOrDefault(number) is { } name)
        {
            animatorObject.ElementAtOrDefault(number)?.GetComponent<Animator>()?.SetTrigger(name);
        }
    }
}
