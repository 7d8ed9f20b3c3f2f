using System.Collections;

namespace Solvane.Quorin.Features.Spectacle.Creation;

/// <summary>Throws out a few copies of a bolt now and then, while it is enabled.</summary>
public abstract class BoltCreator<TProperty> : ScriptComponent
    where TProperty : BoltProperty
{
    [Stored]
    public SceneObject lightningSeed { get; set; } = null!;

    /// <summary>Bolts at a time: the lower number or more, but fewer than the upper one.</summary>
    [Stored]
    public NumberRange lightningNum { get; set; } = new(1, 3);

    [Stored]
    public NumberRange waitTime { get; set; } = new(0, 0.6f);

    protected abstract TProperty Property { get; }

    protected override void OnEnabled() => StartRoutine(Strike());

    protected override void OnDisabled() => StopAllRoutines();

    private IEnumerator Strike()
    {
        while (true)
        {
            for (var left = Chance.Range((int)lightningNum.Least, (int)lightningNum.Most); left > 0; left--)
            {
                lightningSeed.Copy(Transform).GetComponent<Bolt<TProperty>>()!.init(Property);
            }

            yield return Wait.Seconds(waitTime.Draw());
        }
    }
}

public sealed class LightningCreator : BoltCreator<LightningProperty>
{
    [Stored]
    public LightningProperty lightningProperty { get; set; } = new();

    protected override LightningProperty Property => lightningProperty;
}

public sealed class LightningArcCreator : BoltCreator<LightningArcProperty>
{
    [Stored]
    public LightningArcProperty lightningArcProperty { get; set; } = new();

    protected override LightningArcProperty Property => lightningArcProperty;
}
