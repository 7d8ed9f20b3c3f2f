namespace Solvane.Quorin.Areas.GachaEffect.Components;

/// <summary>Lets the clips of a result bring in those of its labels that are true of it.</summary>
public sealed class GachaResultItemController : ScriptComponent
{
    [Stored]
    public Animator CharaLv { get; set; } = null!;

    [Stored]
    public Animator SkillLv { get; set; } = null!;

    [Stored]
    public Animator NewItem { get; set; } = null!;

    [Stored]
    public Animator SkillMax { get; set; } = null!;

    public bool CheckIsUse(string target) => Find(target) is { } label && GetComponent<Animator>()!.GetBool(label.Parameter);

    public void AppearText(string target) => Tell(target, "Appear");

    public void DisappearText(string target) => Tell(target, "Disappear");

    public void ShowText(string target) => Tell(target, "Show");

    private (Animator Animator, string Parameter)? Find(string target) => target switch
    {
        "CharaLv" => (CharaLv, "isCharaLvUp"),
        "SkillLv" => (SkillLv, "isSkillLvUp"),
        "New" => (NewItem, "isNew"),
        "SkillMax" => (SkillMax, "isSkillMax"),
        _ => null,
    };

    private void Tell(string target, string trigger)
    {
        if (CheckIsUse(target))
        {
            Find(target)!.Value.Animator.SetTrigger(trigger);
        }
    }
}
