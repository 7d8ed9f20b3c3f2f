namespace Solvane.Share.Requests.Book;

[MessagePackObject]
public class CharacterBookRewardMultiReceiveRequest
{
    /// <summary>Several such asks at once.</summary>
    [Key(0)]
    public CharacterBookRewardReceiveRequest[] ReceiveRequests { get; set; } = null!;
}

[MessagePackObject]
public class CharacterBookRewardReceiveRequest
{
    [Key(0)]
    public int CharacterId { get; set; }

    /// <summary>The step whose reward is asked for.</summary>
    [Key(1)]
    public CharacterBookRewardCategory RewardCategory { get; set; }
}
