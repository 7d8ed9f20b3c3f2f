namespace Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>Someone in a list from which the player picks people to talk to.</summary>
/// <param name="allMembers">Everybody in the list.</param>
public sealed class SelectableChatMember(ChatMember member, ReactiveCollection<SelectableChatMember> allMembers, bool initialState) : IEquatable<SelectableChatMember>
{
    private const int MostSelected = 100;

    private readonly ReactiveProperty<ChatMember> member = new(member);
    private readonly ReactiveProperty<bool> isSelected = new(initialState);

    public IReadOnlyReactiveProperty<ChatMember> Member => member;

    public IReadOnlyReactiveProperty<bool> IsSelected => isSelected;

    /// <summary>Nobody more is picked once there are enough.</summary>
    public void SetSelected(bool isSelected)
    {
        if (!isSelected || allMembers.Count(static other => other.IsSelected.Value) < MostSelected)
        {
            this.isSelected.Value = isSelected;
        }
    }

    public bool Equals(SelectableChatMember? other) => other is not null && member.Value.Equals(other.member.Value);

    public override bool Equals(object? other) => Equals(other as SelectableChatMember);

    public override int GetHashCode() => member.Value.GetHashCode();
}
