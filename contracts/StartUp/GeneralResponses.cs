namespace Solvane.Share.Responses.General;

[MessagePackObject]
public class GeneralBooleanResponse
{
    /// <summary>The answer of the call.</summary>
    [Key(0)]
    public bool Value { get; set; }
}

[MessagePackObject]
public class IdNumPairResponse
{
    [Key(0)]
    public int Id { get; set; }

    [Key(1)]
    public int Num { get; set; }
}

[MessagePackObject]
public class ServerSendConfigResponse
{
    [Key(0)]
    public bool UseLobbyConfig { get; set; }
}
