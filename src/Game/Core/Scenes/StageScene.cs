namespace Yunfan.Game;

/// <summary>The scene of a stage, with its music. The stage may be left again while the scene still loads.</summary>
public sealed class StageScene
{
    string name;
    SceneAssetAsyncRequest request;
    int visit;

    /// <param name="ready">Runs behind the full loading bar, unless the stage has been left meanwhile.</param>
    public void Load(string sceneName, float minLoadTime, int music, Action ready)
    {
        int thisVisit = ++visit;
        name = sceneName;
        request = GameStageUtils.LoadSceneAsync(sceneName, additive: true, minLoadTime, null, () =>
        {
            if (visit != thisVisit)
            {
                if (name != sceneName) GameStageUtils.LeaveSceneAsync(sceneName);
                return;
            }
            if (!Scene.IsLoaded(sceneName))
            {
                // The visit before this one was still taking it away.
                Load(sceneName, minLoadTime, music, ready);
                return;
            }
            AudioManager.Instance.PlaySound(music);
            AudioManager.Instance.PlayBGMusic();
            ready();
        });
    }

    public void Leave()
    {
        visit++;
        AudioManager.Instance.StopBGMusic();
        if (name != null) GameStageUtils.LeaveSceneAsync(name, request);
        name = null;
    }
}
