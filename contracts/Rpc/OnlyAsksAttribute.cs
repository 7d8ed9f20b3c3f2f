namespace Solvane.Rpc;

/// <summary>Marks a remote call that changes nothing a screen shows. After any other, screens bring themselves up to date when the popup above them closes.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnlyAsksAttribute : Attribute;
