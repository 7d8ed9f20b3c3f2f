using Solvane.Quorin.Areas.Chat.Scripts;

/// <summary>The base of what shows someone whom the player can pick.</summary>
public abstract class SelectableChatMemberPresenterBase : RecycledRowPresenter<SelectableChatMember>
{
    [Stored]
    public Button BaseButton { get; set; } = null!;
}
