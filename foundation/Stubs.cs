/*
 * Gives components a life cycle on top of the engine's calls, along with a logger, a profiler that
 * measures nothing and a property that keeps its value as text. TalmetBehaviour turns start,
 * enable and disable into OnInitialize, OnActivate and OnDeactivate until it is disposed.
 * Destruction disposes it too, which ends what LifetimeDisposables holds.
 */
using Talmet.Diagnostics;
namespace Engine { public class CanvasRenderer : Component {} public class CanvasScaler : ScriptComponent { public float ReferencePixelsPerUnit { get; set; } } 
 }
namespace Talmet.Diagnostics { public class StepProfiler(bool b) { public bool C => b; 
  static IDisposable e = System.Reactive.Disposables.Disposable.Empty;
  public IDisposable Start(string key, object o) => e; public void Reset() {} } }
namespace Talmet.Quorin.Components {
public class Logger(string name) { public string Name => name; public void VerboseFormat(string s, params ReadOnlySpan<object?> a) {} public void WarningFormat(string s, params ReadOnlySpan<object?> a) => Log.Warning(string.Format(s, a)); public void Warning(object s, EngineObject? c = null) => Log.Warning(s.ToString()!); public void Exception(Exception e, EngineObject? c) => Log.Exception(e); }
public abstract class TalmetBehaviour : ScriptComponent, IDisposable {
  bool initialized; public bool IsDestoyed; public bool IsDisposed; CompositeDisposable? life;
  protected internal CompositeDisposable LifetimeDisposables => life ??= new();
  public void Dispose() => Dispose(true);
  protected virtual void OnInitialize() {} protected virtual void OnActivate() {} protected virtual void OnDeactivate() {}
  /// <summary>
  /// The test lets an explicit Dispose be followed by the one from OnDestroyed.
  /// </summary>
  protected virtual void Dispose(bool disposing) { if (IsDisposed) return; life?.Dispose(); life = null; IsDisposed = true; }
  protected override void OnStart() { if (IsDisposed) return; OnInitialize(); initialized = true; OnActivate(); }
  /// <summary>
  /// An enabling before the start is passed over, since OnStart itself activates once OnInitialize
  /// is through.
  /// </summary>
  protected override void OnEnabled() { if (!IsDisposed && initialized) OnActivate(); }
  protected override void OnDisabled() { if (!IsDisposed) OnDeactivate(); }
  protected override void OnDestroyed() { IsDestoyed = true; Dispose(); }
}}
namespace Talmet.Quorin.Components.UI {
/// <summary>
/// An enum is kept as its number, so a member with value 2 becomes "2" and Get parses it back. The
/// unboxing to int needs an enum that is based on int.
/// </summary>
public class UIProperty<T> : UIProperty { public new virtual T Value { get => Get(); set => base.Value = value is Enum e ? ((int)(object)value).ToString() : value!.ToString(); }
 T Get() { if (typeof(T).IsEnum) return (T)(object)int.Parse(base.Value!); return (T)(object)base.Value!; } }
}
namespace Talmet.Quorin.Components.UI.Controls { public static class NavigationBar { public static FloatReactiveProperty AndroidNavigationBarHeight { get; } = new(0); } }
