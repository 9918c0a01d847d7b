// A ring of waves that runs outward from a point and bends the picture where it passes.

uniform float _distanceFactor;
uniform float _timeFactor;
uniform float _totalFactor;
uniform float _waveWidth;
uniform float _curWaveDis;
uniform vec4 _startPos;

vec4 shade()
{
    vec2 size = vec2(textureSize(_MainTex, 0));
    vec2 away = uv - _startPos.xy;
    // Measured in heights, so that the ring is round.
    float distance = length(away * vec2(size.x / size.y, 1.0));
    float height = sin(distance * _distanceFactor + time * _timeFactor) * _totalFactor * 0.04;
    float strength = clamp(_waveWidth - abs(_curWaveDis - distance), 0.0, 1.0);
    vec2 bend = away / max(length(away), 0.0001) * height * strength;
    return texture(_MainTex, clamp(uv + bend, 0.0, 1.0)) * color;
}
