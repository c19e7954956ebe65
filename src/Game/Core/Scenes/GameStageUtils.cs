using System.Collections;

namespace Yunfan.Game;

/// <summary>Loads and leaves a stage's own scene behind the loading page.</summary>
public static class GameStageUtils
{
    public const string DEFAULT_LOADING_UI = nameof(MapLoadingUI);

    /// <summary>What the loading page waits for: the last request, as a scene may load while another still leaves.</summary>
    static object awaited;

    /// <summary>
    /// Loads a scene; keep the request for leaving it. The bar takes at least the given time. <paramref name="cb"/> is called as soon as
    /// the scene is there, <paramref name="endCb"/> when the bar is full and before anything of the scene is seen.
    /// </summary>
    public static SceneAssetAsyncRequest LoadSceneAsync(string sceneName, bool additive, float minLoadTime, Action cb, Action endCb)
    {
        var request = Assets.LoadSceneAsync(sceneName + ".scene", additive);
        UIManager.Instance.StartRoutine(Loading());
        return request;

        IEnumerator Loading()
        {
            awaited = request;
            Assets._isLoadScene = true;
            foreach (var _ in Bar(minLoadTime, () => request.isDone, () => request.progress))
            {
                if (request.isDone && cb != null)
                {
                    Guard.Run(null, cb);
                    cb = null;
                }
                yield return null;
            }
            if (endCb != null) Guard.Run(null, endCb);
            Assets._isLoadScene = false;
            Scene.Active = sceneName;
            Finish(request);
        }
    }

    /// <summary>Leaves a scene and, when it is given, releases the request that loaded it.</summary>
    public static void LeaveSceneAsync(string sceneName, SceneAssetAsyncRequest sceneRequest = null, float minLoadTime = 0, Action cb = null)
    {
        UIManager.Instance.StartRoutine(Leaving());

        IEnumerator Leaving()
        {
            if (!Scene.IsLoaded(sceneName))
            {
                if (cb != null) Guard.Run(null, cb);
                yield break;
            }
            var unloading = Scene.Unload(sceneName);
            awaited = unloading;
            foreach (var _ in Bar(minLoadTime, () => unloading.IsDone, () => unloading.Progress)) yield return null;
            if (cb != null) Guard.Run(null, cb);
            if (sceneRequest != null) Assets.UnloadScene(sceneRequest);
            Finish(unloading);
        }
    }

    static void Finish(object request)
    {
        if (request != awaited) return;
        awaited = null;
        UIManager.Instance.ClosePage(DEFAULT_LOADING_UI);
    }

    /// <summary>Shows the loading page and fills its bar, no faster than in the given time, until the work is done and the bar full.</summary>
    static IEnumerable<float> Bar(float minLoadTime, Func<bool> isDone, Func<float> progress)
    {
        var page = UIManager.Instance.OpenPage(DEFAULT_LOADING_UI) as MapLoadingUI;
        for (float shown = 0; !isDone() || shown < 1;)
        {
            shown += Math.Min(progress() - shown, minLoadTime > 0 ? Clock.FullDelta / minLoadTime : 1);
            page?.SetProgress(shown, 0);
            yield return shown;
        }
    }
}
