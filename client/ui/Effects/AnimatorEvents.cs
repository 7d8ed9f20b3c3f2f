namespace Solvane.Quorin.Features.Animation;

/// <summary>Lets clips start something on the animator beside them, or on a group of animators below.</summary>
public sealed class AnimatorEvents : ScriptComponent
{
    public void SetTrigger(string triggerName) => GetComponent<Animator>()!.SetTrigger(triggerName);

    /// <param name="groupNameAndTriggerName">Both with a comma between them.</param>
    public void SetTriggerToGroup(string groupNameAndTriggerName)
    {
        var names = groupNameAndTriggerName.Split(',');
        var (group, trigger) = (names[0], names[1]);
        foreach (var part in SceneObject.DescendantsAndSelf().Where(part => part.GetComponents<AnimatorGroup>().Any(mark => mark.GroupName == group)).ToArray())
        {
            part.GetComponent<Animator>()?.SetTrigger(trigger);
        }
    }
}

/// <summary>Puts the animator beside it into a group.</summary>
public sealed class AnimatorGroup : ScriptComponent
{
    [Stored]
    public string GroupName { get; private set; } = "";
}

/// <summary>Gives the animator beside it a number.</summary>
public sealed class AnimatorProperty : TalmetBehaviour
{
    [Stored]
    public int Id { get; private set; }

    public Animator Animator => GetComponent<Animator>()!;

    public void SetTrigger(string triggerName) => Animator.SetTrigger(triggerName);
}
