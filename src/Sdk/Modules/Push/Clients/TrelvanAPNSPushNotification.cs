using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.Push;

/// <summary>This platform has no client for it: only the facts for registering are handed over.</summary>
public sealed class TrelvanAPNSPushNotification(TrelvanConfiguration? configuration, TrelvanContent? content) : BasePushNotification(configuration, content);
