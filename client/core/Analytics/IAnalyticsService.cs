/*
 * Separates AnalyticsEvents from the service that receives its calls. NoAnalyticsService is the
 * default there and has empty methods, so calls do nothing until another service is set.
 */
namespace Solvane.Quorin.Core;

/// <summary>Collects what players do. Which service does, the program decides.</summary>
public interface IAnalyticsService
{
    /// <summary>
    /// AnalyticsEvents calls this from Initialize, and not again once it has returned.
    /// </summary>
    void Start();

    void SendEvent(string category, string name);

    void SendPurchase(string productId, double price, string currency);

    void SendSpending(string category, string name, int value);

    void SetAttribute(string key, string value);
}

/// <summary>Collects nothing.</summary>
public sealed class NoAnalyticsService : IAnalyticsService
{
    public void Start()
    {
    }

    public void SendEvent(string category, string name)
    {
    }

    public void SendPurchase(string productId, double price, string currency)
    {
    }

    public void SendSpending(string category, string name, int value)
    {
    }

    public void SetAttribute(string key, string value)
    {
    }
}
